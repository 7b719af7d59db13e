/** Replaces `import()` in tests, since Jest only supports `require`. */
const requireForTests = ({template}) => ({
  visitor: {
    CallExpression(path) {
      const {callee, arguments: args} = path.node
      if (callee.type !== 'Import') return
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${args[0]}))`)
    },
  },
})

module.exports = api => {
  api.cache(true)
  return {presets: ['babel-preset-expo'], env: {test: {plugins: [requireForTests]}}}
}
