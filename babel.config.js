/** Metro splits the bundle at import(); Jest runs CommonJS, which has no such call. */
const importAsRequire = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [module] = parentPath.node.arguments;
      parentPath.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${module}))`);
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { decorators: { legacy: true } }]],
    env: { test: { plugins: [importAsRequire] } },
  };
};
