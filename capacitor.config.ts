import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: 'com.hechuan.zhiyun',
  appName: '禾川智运',
  webDir: 'dist',
  backgroundColor: '#ffffff',
  // From Android 15 on an application lies under the system's bars and the keyboard unless it makes room for them.
  android: { adjustMarginsForEdgeToEdge: 'auto' },
  plugins: {
    // Requests leave through the phone's own client: the gateway need not know the web view's origin.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: false, backgroundColor: '#ffffff' },
    Keyboard: { resize: 'native', resizeOnFullScreen: true },
  },
}

export default config
