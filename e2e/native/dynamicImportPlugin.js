/** Jest can't run `import()`, so this Babel plugin turns it into a `require`. */
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(template.expression.ast`
        Promise.resolve(require(${path.node.arguments[0]})).then(loaded =>
          loaded.__esModule ? loaded : { ...loaded, default: loaded })
      `);
    },
  },
});
