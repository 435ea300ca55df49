import type { InjectionKey } from 'vue'
import type { Rule } from '../config/formRules'
import type { Choice } from '../ui/choose'

/** Where fields with work of their own tell the form why it can't be sent yet. */
export const unfinishedWork: InjectionKey<Set<() => string | undefined>> = Symbol('unfinished work')

/** One row of a form. The order of the list is the order on screen and of the checks. */
export interface FormField<Values extends object = any> {
  key: keyof Values & string
  label: string
  /** "text" unless given; "custom" is drawn by the form's slot of the field's key. */
  kind?: 'text' | 'mobile' | 'digits' | 'decimal' | 'textarea' | 'password' | 'select' | 'radio' | 'day' | 'switch' | 'custom'
  rule?: Rule
  /** Draws the star; the rule decides what passes. */
  required?: boolean
  placeholder?: string
  maxlength?: number
  readonly?: boolean
  /** Rows that are not shown are not checked. */
  visible?: (values: Values) => boolean
  /** Of a select or radio. */
  options?: Choice[] | ((values: Values) => Choice[])
  /** Earliest and latest day. */
  min?: string
  max?: string
  /** Behind the value. */
  unit?: string
  /** Under the field. */
  hint?: string
  /** For the phone's own filling in. */
  autocomplete?: string
}
