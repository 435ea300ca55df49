/**
 * Call it when a request starts: the function that comes back takes the answer into the form,
 * except where the user has typed meanwhile, and leaves what the answer does not know.
 */
export function fillUntouched<Form extends object>(form: Form) {
  const before = { ...form }
  return (values: Partial<Form>) => {
    for (const key of Object.keys(values) as (keyof Form)[]) {
      if (values[key] && form[key] === before[key])
        form[key] = values[key]
    }
  }
}
