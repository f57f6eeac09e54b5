/** Jest can't load a module later, so `import()` loads it as `import` does. */
module.exports = ({template}) => ({
  visitor: {
    Import: ({parentPath}) => {
      const LOAD = template.expression.ast`require(${parentPath.node.arguments[0]})`;
      parentPath.replaceWith(template.expression('Promise.resolve().then(() => ({default: LOAD, ...LOAD}))')({LOAD}));
    },
  },
});
