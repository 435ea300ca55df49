import { createApp } from 'vue'
import App from './App.vue'
import { loadAhead } from './loadAhead'
import { firstScreen, joinPhone } from './orlet/platform/phoneShell'
import { loadStorage } from './orlet/platform/storage'
import { openAddress, startRouter } from './orlet/router'
import { followApplication, launch } from './orlet/start'
import { pinia } from './orlet/store'
import { permissionDirective } from './orlet/utils/permissionDirective'
import { preloadScreens } from './pageViews'
import { loadVendors } from './vendors'
// Controls set their variables on the whole document: those that come to the painted home page would lay it out anew.
import 'vant/es/pull-refresh/style'
import 'vant/es/swipe/style'
import 'vant/es/swipe-item/style'
import './styles/main.css'

async function start() {
  void loadVendors()
  await loadStorage()
  const app = createApp(App).use(pinia).directive('permission', permissionDirective)
  launch()
  followApplication()
  startRouter()
  app.mount('#app')
  void joinPhone(openAddress)
  await firstScreen
  setTimeout(preloadScreens, 300)
  loadAhead()
}

void start()
