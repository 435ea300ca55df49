import type { InjectionKey } from 'vue'
import type { Rule } from '../config/formRules'
import type { Choice, Days } from '../ui/choose'

/** Where fields with work of their own tell the form why it can't be sent yet. */
export const unfinishedWork: InjectionKey<Set<() => string | undefined>> = Symbol('unfinished work')

type TextKind = 'text' | 'mobile' | 'digits' | 'decimal' | 'textarea' | 'password'

/**
 * What may stand in a field follows from its type: a number is never typed, only chosen. "several" holds codes
 * joined by ","; "photo" a stored path; "chips" can be taken back with a second tap unless one is required; "stepper" counts from 1; "stars" are one to five; "pick" shows what `choose` brings;
 * "custom" is drawn by the form's slot of the field's key.
 */
type Kind<Value> = 'select' | 'radio' | 'pick' | 'custom'
  | (string extends Value ? TextKind | 'several' | 'day' | 'moment' | 'photo' : never)
  | 'chips'
  | (number extends Value ? 'stepper' | 'stars' : never)
  | (Days extends Value ? 'days' : never)
  | (boolean extends Value ? 'switch' : never)

type Chosen<Value> = Value | undefined | void

interface Field<Values, Key, Value> {
  key: Key
  label: string
  kind?: Kind<Value>
  rule?: Rule
  /** Draws the star; the rule decides what passes. "chips" without a rule always have one chosen, and need no star. */
  required?: boolean
  placeholder?: string
  maxlength?: number
  /** Below the text stands how long it is, of how much it may be. */
  counts?: boolean
  readonly?: boolean
  /** What was chosen can be taken back; days always can. */
  clearable?: boolean
  /** Rows that are not shown are not checked. */
  visible?: (values: Values) => boolean
  /** A code list is one as it stands. */
  options?: Choice<Extract<Value, string | number>>[] | ((values: Values) => Choice<Extract<Value, string | number>>[])
  /** Of a "pick": asks for the new value on a popup or a screen; nothing when it has written more than that itself. */
  choose?: (value: Value, values: Values) => Chosen<Value> | Promise<Chosen<Value>>
  /** The value in words; the value itself unless given. */
  text?: (value: Value, values: Values) => string | undefined
  /** What typing turns into, such as capitals. */
  format?: (text: string) => string
  /** Earliest and latest day or moment; the highest number of a "stepper". */
  min?: string
  max?: string
  /** Where the wheels of a "moment" begin while there is none. */
  begin?: string
  /** Of "stars": half ones can be given, too. */
  halves?: boolean
  /** Behind the value. */
  unit?: string
  /** Under the field; what follows from the value is a function of it. */
  hint?: string | ((value: Value) => string)
  /** Of a photo: a picture of what is wanted, and the storage area it goes to. */
  sample?: string
  ossNo?: string
  /** For the phone's own filling in. */
  autocomplete?: string
}

/** One row of a form. The order of the list is the order on screen and of the checks. */
export type FormField<Values extends object = any> = string extends keyof Values ? Field<Values, any, any> : {
  [Key in keyof Values & string]: Field<Values, Key, Values[Key]> & (string extends Values[Key] ? unknown : { kind: Kind<Values[Key]> })
}[keyof Values & string]

/** Heads the rows below it. */
export interface FormTitle { title: string, hint?: string }

export type FormRow<Values extends object = any> = FormField<Values> | FormTitle

export interface FormHandle {
  /** Shows every message; the first one comes back with what brings its field into view. */
  check: () => { message: string, show: () => void } | undefined
  validate: () => Promise<string | undefined>
}

/** Several forms as one: every message shows, the first one is brought into view and returned. */
export async function validateForms(...forms: (Pick<FormHandle, 'check'> | null | undefined)[]) {
  const first = forms.map(form => form?.check()).find(Boolean)
  first?.show()
  return first?.message
}
