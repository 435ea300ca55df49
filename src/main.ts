import { createApp } from 'vue'
import App from './App.vue'
import { loadStorage } from './orlet/platform/storage'
import { startRouter } from './orlet/router'
import { followApplication, launch } from './orlet/start'
import { pinia } from './orlet/store'
import { loadVendors } from './vendors'
import './styles/main.css'

async function start() {
  await Promise.all([loadStorage(), loadVendors()])
  const app = createApp(App).use(pinia)
  launch()
  followApplication()
  startRouter()
  app.mount('#app')
}

void start()
