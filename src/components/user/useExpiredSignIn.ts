import { watch } from 'vue'
import { topPage, usePage } from '@/orlet/platform/pageStack'
import { openLogin } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'

/** For screens about the user alone: when the identity ends while one is open, the sign-in follows. */
export function useExpiredSignIn() {
  const user = useUserStore()
  const page = usePage()
  watch(() => user.isLogin, (isLogin) => {
    if (!isLogin && topPage.value === page)
      openLogin(page.path)
  })
}
