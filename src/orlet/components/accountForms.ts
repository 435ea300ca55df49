/*
 * Describes the account popup's forms as data: each builder in `accountForms` takes one record of
 * values and returns the texts, the fields and the request of its form. The closures read that
 * record when they run, so the form has to write into the same object that it gave to the builder.
 * The three ways in end in `enter`, which signs in with the tokens; most of the others read the
 * profile again or remove the stored password. The builders for mail and phone also write the
 * present address or number into the record.
 */
import type { TokenAnswer } from '../api/login'
import type { ApiReply } from '../api/request'
import type { AccountFormKind, CodePurpose } from '../store/modal'
import type { FormField } from './form'
import { captchaType } from '../api/captcha'
import userApi, { confirmByProfile, confirmFirstPassword, setUserPassword, updateEmail, updateUserPhone } from '../api/user'
import { formRules, must, required } from '../config/formRules'
import { homePage } from '../config/pages'
import { credentials } from '../platform/credentials'
import { reLaunch } from '../platform/pageStack'
import { storage } from '../platform/storage'
import { redirect } from '../router'
import { useUserStore } from '../store/user'

export function emptyAccountValues() {
  return {
    account: '',
    password: '',
    mobile: '',
    code: '',
    username: '',
    oldPassword: '',
    newPassword: '',
    reNewPassword: '',
    email: '',
    newEmail: '',
    emailCode: '',
    oldPhone: '',
    oldPhoneCode: '',
    newPhone: '',
    newPhoneCode: '',
  }
}
/**
 * Derived from the literal above, so a key added there can at once be used in `fields`, `codes`
 * and `links`. Each value is a string and starts as '', which the forms rely on for fields they do
 * not show.
 */
export type AccountValues = ReturnType<typeof emptyAccountValues>
type Key = keyof AccountValues
type Field = FormField<AccountValues>

export interface AccountForm {
  /** Those of the two ways in are `signInTabs`. */
  title?: string
  /** Under the title. */
  note: string
  fields: Field[]
  /** Fields with a button that sends a code to what stands in them. */
  codes?: Partial<Record<Key, CodePurpose>>
  submit: string
  needsAgreement?: boolean
  /** Ways to other forms, from a field or from under the form. */
  links?: { text: string, kind: AccountFormKind, in?: Key }[]
  call: () => Promise<ApiReply<any>>
  /** The gateway's own words unless given. */
  success?: string
  /** After the popup has closed. */
  done?: (data: any) => unknown
  /** Where a success leads, unless the user has gone elsewhere. */
  leave?: () => unknown
}

const { accountRule, codeRule, emailCodeRule, emailRule, mobileRule, passwordRule, usernameRule } = formRules

const mobile: Field = { key: 'mobile', label: '手机号', kind: 'mobile', maxlength: 11, rule: mobileRule, autocomplete: 'tel-national' }
const code: Field = { key: 'code', label: '验证码', kind: 'digits', maxlength: 4, rule: codeRule, autocomplete: 'one-time-code' }
/**
 * Shared by several forms, which spread it and replace what differs. Its `autocomplete` suits a
 * password being chosen; forms that ask for the existing one override it with "current-password".
 */
const password: Field = { key: 'password', label: '密码', kind: 'password', rule: passwordRule, autocomplete: 'new-password' }
/**
 * `as const` keeps `kind` the literal 'accountLogin'; widened to string it would not fit
 * `AccountFormKind` in `links`.
 */
const toSignIn = { text: '返回登录', kind: 'accountLogin' } as const

/** The new password, and once more. */
function newPasswords(values: AccountValues, label: string): Field[] {
  // The first field keeps the rule of `password`; the second replaces it, since being equal to the
  // first covers the same ground. Its checks look into `values` at the time of checking, so a copy
  // of the record would compare with an outdated text. In `setPassword` no field fills
  // `oldPassword`; it stays '', and the last check passes for whatever has been typed.
  return [
    { ...password, key: 'newPassword', label, placeholder: `请输入${label}` },
    {
      ...password,
      key: 'reNewPassword',
      label: '确认密码',
      placeholder: '请重新输入您的新密码',
      rule: [
        required('请确认密码'),
        must(again => again === values.newPassword, '两次输入的密码不一致'),
        must(again => again !== values.oldPassword, '新密码不能与旧密码相同'),
      ],
    },
  ]
}

async function enter(tokens?: TokenAnswer) {
  // The home page opens only once `signIn` has resolved to something truthy. An answer without an
  // access token, or a sign-in that yields nothing, leaves the user where they are.
  if (tokens?.access_token && await useUserStore().signIn(tokens))
    reLaunch(homePage)
}

/** The profile may be only seconds old, and yet without the change. */
const reloadProfile = () => useUserStore().getInfo()

/** A phone would fill in the old one at the next sign-in. */
const forgetPassword = () => credentials.remove('password')

/** The two ways in stand side by side. */
export const signInTabs: Partial<Record<AccountFormKind, string>> = { accountLogin: '账号登录', smsLogin: '短信登录' }

/** Every form of the account popup, made anew for each opening. */
export const accountForms: Record<AccountFormKind, (values: AccountValues) => AccountForm> = {
  accountLogin: values => ({
    note: '如果未设置过密码，请点击忘记密码',
    fields: [
      { key: 'account', label: '账号', rule: accountRule, autocomplete: 'username' },
      { ...password, autocomplete: 'current-password' },
    ],
    submit: '登录',
    needsAgreement: true,
    links: [{ text: '忘记密码', kind: 'retrieveUser', in: 'account' }],
    call: () => userApi.accountLogin({ account: values.account, password: values.password }),
    success: '登录成功',
    done: enter,
  }),
  smsLogin: values => ({
    note: '未注册手机号请先点击下方立即注册',
    fields: [mobile, code],
    codes: { mobile: 'smsLogin' },
    submit: '登录',
    needsAgreement: true,
    links: [{ text: '立即注册', kind: 'smsRegister' }],
    call: () => userApi.smsLogin({ mobile: values.mobile, code: values.code }),
    success: '登录成功',
    done: enter,
  }),
  smsRegister: values => ({
    title: '注册',
    note: '请使用本人手机号完成注册',
    fields: [mobile, code, password],
    codes: { mobile: 'smsRegister' },
    submit: '注册',
    needsAgreement: true,
    links: [toSignIn],
    // `shareInfo` goes out as an empty object when no share has been stored.
    call: () => userApi.smsRegister({
      mobile: values.mobile,
      code: values.code,
      password: values.password,
      shareInfo: storage.get<object>('shareLog') || {},
    }),
    success: '注册成功',
    done: enter,
  }),
  // Opened from the password sign-in as well as from `changePassword`, so the user may or may not
  // be signed in. The way back to signing in is offered only to those who are not.
  retrieveUser: values => ({
    title: '重置密码',
    note: '为了您的账号安全，设置密码前请先进行安全验证',
    fields: [mobile, code, password],
    codes: { mobile: 'retrieveUser' },
    submit: '确认',
    links: useUserStore().isLogin ? [] : [toSignIn],
    call: () => userApi.resetPassword({ mobile: values.mobile, code: values.code, password: values.password }),
    success: '重置密码成功',
    // Asks for the login state again instead of keeping the one from building the form. The stored
    // password goes in either case; only a signed-in user has a profile to reload.
    done: async () => {
      await forgetPassword()
      if (useUserStore().isLogin)
        await reloadProfile()
    },
  }),
  setPassword: values => ({
    title: '设置密码',
    note: '设置密码后可使用密码登录',
    fields: newPasswords(values, '密码'),
    submit: '确认设置',
    // Called without an old password, unlike `changePassword`. The request is already under way
    // when `confirmFirstPassword` receives its promise.
    call: () => confirmFirstPassword(setUserPassword(values.newPassword)),
    success: '设置密码成功',
    leave: () => redirect('/pages/user/info'),
  }),
  changePassword: values => ({
    title: '修改密码',
    note: '如密码丢失或未设置,请点击忘记密码重新设置',
    fields: [
      { ...password, key: 'oldPassword', label: '旧密码', autocomplete: 'current-password' },
      ...newPasswords(values, '新密码'),
    ],
    submit: '确认修改',
    links: [{ text: '忘记密码', kind: 'retrieveUser' }],
    // The new password comes first, the old one second; both are strings, so the compiler would
    // not notice a swap.
    call: () => setUserPassword(values.newPassword, values.oldPassword),
    success: '修改密码成功',
    done: forgetPassword,
  }),
  changeUsername: values => ({
    title: '修改用户名',
    note: '用户名仅限修改一次',
    fields: [{ key: 'username', label: '用户名', rule: usernameRule, autocomplete: 'username' }],
    submit: '保存',
    // The second argument tells from a profile whether the change has arrived: the name there must
    // equal the typed one exactly.
    call: () => confirmByProfile(userApi.changeUsername({ username: values.username }), ({ sysUser }) => sysUser.username === values.username),
    success: '修改成功',
    done: reloadProfile,
  }),
  changeEmail: (values) => {
    // Fills the readonly row on each building. A missing address becomes '', which hides that row
    // and turns the wording from 修改 to 设置.
    values.email = useUserStore().userInfo.email ?? ''
    const action = values.email ? '修改' : '设置'
    return {
      title: `${action}用户邮箱`,
      note: '获取邮箱验证码,验证邮箱有效性',
      fields: [
        { key: 'email', label: '原邮箱', readonly: true, visible: ({ email }) => Boolean(email) },
        { key: 'newEmail', label: '新邮箱', rule: emailRule, autocomplete: 'email' },
        { key: 'emailCode', label: '验证码', rule: emailCodeRule, autocomplete: 'one-time-code' },
      ],
      codes: { newEmail: 'changeEmail' },
      submit: `确认${action}`,
      // The request carries the code alone. `newEmail` is where the code was sent, and what the
      // profile's address is compared with.
      call: () => confirmByProfile(updateEmail({ emailCode: values.emailCode }), ({ sysUser }) => sysUser.email === values.newEmail),
      done: reloadProfile,
    }
  },
  changeMobile: (values) => {
    // Has to come before the title is chosen below. Without a number it is '', so the form says
    // 绑定手机号 and shows only the two rows for the new phone.
    values.oldPhone = useUserStore().userInfo.phone ?? ''
    // Nobody can prove a number that there is not.
    const visible = ({ oldPhone }: AccountValues) => Boolean(oldPhone)
    return {
      title: values.oldPhone ? '更换手机号' : '绑定手机号',
      note: '为了您的账号安全，请使用本人手机号码',
      fields: [
        { key: 'oldPhone', label: '原手机号', readonly: true, visible },
        { ...code, key: 'oldPhoneCode', visible },
        { ...mobile, key: 'newPhone', label: '新手机号', placeholder: '请输入手机号' },
        { ...code, key: 'newPhoneCode' },
      ],
      codes: { oldPhone: 'oldPhone', newPhone: 'newPhone' },
      submit: '确认修改',
      // For a user without an old number the row of `oldPhoneCode` is hidden, so that code goes
      // out as ''. The change counts as confirmed when the profile shows the new number.
      call: () => confirmByProfile(updateUserPhone({
        phone: '',
        oldPhoneCode: values.oldPhoneCode,
        oldPhoneRandomStr: captchaType,
        newPhoneRandomStr: captchaType,
        newPhoneCode: values.newPhoneCode,
        newPhone: values.newPhone,
      }), ({ sysUser }) => sysUser.phone === values.newPhone),
      success: '修改成功',
      done: reloadProfile,
    }
  },
}
