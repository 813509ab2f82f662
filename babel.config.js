/** Jest has no `import()` of its own: what loads later in the app is required at that moment in tests. */
const requireLater = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(MODULE))')
  return {
    visitor: {
      CallExpression(path) {
        const { callee, arguments: modules } = path.node
        if (callee.type === 'Import') path.replaceWith(load({ MODULE: modules[0] }))
      },
    },
  }
}

module.exports = function (api) {
  return {
    presets: [['babel-preset-expo', { 'react-compiler': false }]],
    plugins: api.env('test') ? [requireLater] : [],
  }
}
