/** Jest cannot load a module by `import()`, so there it is required instead, just as late. */
const requireOnDemand = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [source] = parentPath.node.arguments
      parentPath.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${source}))`,
      )
    },
  },
})

module.exports = api => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [requireOnDemand] : [],
})
