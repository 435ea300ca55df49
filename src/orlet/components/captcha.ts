import { openPopup } from '../ui/choose'
import SCaptcha from './s-captcha.vue'

/** Lets the user solve a picture puzzle; resolves with its verification, with nothing when they turn away. */
export const solveCaptcha = () => openPopup<string>(() => Promise.resolve({ default: SCaptcha }))
