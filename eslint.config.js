import antfu from '@antfu/eslint-config'

const phoneOnly = name => ({ name, message: 'Only src/orlet/platform speaks to the phone: use or widen a contract there.' })
function layer(files, patterns, message) {
  return {
    files,
    rules: { 'no-restricted-imports': ['error', { patterns: [{ regex: patterns, message }] }] },
  }
}

export default antfu(
  {
    vue: true,
    typescript: true,
    formatters: false,
    ignores: ['public', 'dist', 'android', 'ios', '**/*.md'],
  },
  {
    rules: {
      'ts/no-use-before-define': ['error', { functions: false, classes: false, variables: false }],
      'node/prefer-global/process': 'off',
      'node/prefer-global/buffer': 'off',
      // Calls reject with the gateway's answer, which is no Error.
      'prefer-promise-reject-errors': 'off',
    },
  },
  {
    files: ['**/*.vue'],
    rules: {
      'vue/no-v-html': 'error',
      'vue/component-name-in-template-casing': ['error', 'PascalCase', { registeredComponentsOnly: false }],
      'vue/no-template-target-blank': 'error',
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/orlet/platform/**', '**/*.test.ts'],
    rules: {
      'no-restricted-globals': ['error', phoneOnly('localStorage'), phoneOnly('sessionStorage'), phoneOnly('fetch'), phoneOnly('XMLHttpRequest'), phoneOnly('alert'), phoneOnly('confirm')],
    },
  },
  layer(['src/orlet/platform/**'], '/(api|store|hooks|components|ui|pages)/|/router$', 'The platform layer stands below stores, api and screens.'),
  layer(['src/orlet/api/**'], '/(store|hooks|components|ui|pages)/|/router$', 'API modules know requests alone.'),
  layer(['src/orlet/store/**', 'src/orlet/hooks/**', 'src/orlet/utils/**'], '/(components|ui|pages)/', 'Screens and components stand above stores and hooks.'),
  layer(['src/orlet/components/**', 'src/orlet/ui/**', 'src/components/**'], '/pages/', 'A shared component knows no screen.'),
)
