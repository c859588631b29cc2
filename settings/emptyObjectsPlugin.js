/**
 * Empties a module's top-level objects and keeps its other constants. The error reporting SDK reads
 * the names of its attributes, but not the 0.3 MB of tables that describe them.
 */
module.exports = () => ({
  visitor: {
    VariableDeclarator({ node, parentPath }) {
      const isTopLevel = parentPath.parentPath.isProgram();
      if (isTopLevel && node.init?.type === 'ObjectExpression') node.init.properties = [];
    },
  },
});
