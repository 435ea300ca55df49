import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: 'com.hechuan.zhiyun',
  appName: '禾川智运',
  webDir: 'dist',
  backgroundColor: '#ffffff',
  plugins: {
    // Requests leave through the phone's own client: the gateway need not know the web view's origin.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: false, backgroundColor: '#ffffff' },
    Keyboard: { resize: 'native' },
  },
}

export default config
