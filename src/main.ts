/*
 * Starts the app in a fixed order: stored data is loaded before the app and its stores are set up,
 * and the router starts before mounting. Work that can wait, such as loading further screens,
 * follows once the first screen is there.
 */
import { createApp } from 'vue'
import App from './App.vue'
import { loadAhead } from './loadAhead'
import { firstScreen, joinPhone } from './orlet/platform/phoneShell'
import { loadStorage } from './orlet/platform/storage'
import { openAddress, startRouter } from './orlet/router'
import { followApplication, launch } from './orlet/start'
import { pinia } from './orlet/store'
import { permissionDirective } from './orlet/utils/permissionDirective'
import { turnPages } from './pageTurn'
import { preloadScreens } from './pageViews'
import { loadVendors } from './vendors'
// What the controls set for the whole document comes first: ours outweighs it.
import 'vant/es/style/base.css'
import './styles/main.css'

async function start() {
  // Begun before storage is awaited, so both load at the same time; launch gets the promise.
  const vendorsLoaded = loadVendors()
  await loadStorage()
  const app = createApp(App).use(pinia).directive('permission', permissionDirective)
  launch(vendorsLoaded)
  followApplication()
  turnPages()
  startRouter()
  app.mount('#app')
  void joinPhone(openAddress)
  await firstScreen
  setTimeout(preloadScreens, 300)
  loadAhead()
}

void start()
