import ts from 'typescript';

/** Every text that the code hands to the translation instance. */
export interface CollectedTexts {
  /** The keys, and whether they are translated with a count. */
  readonly texts: ReadonlyMap<string, {readonly plural: boolean}>;
  /** Where a text only comes to be at run time, so that nobody can read it here. */
  readonly unread: readonly string[];
}

/** Operators that choose between texts, where `+` makes a new one. */
const CHOICES = [ts.SyntaxKind.BarBarToken, ts.SyntaxKind.QuestionQuestionToken, ts.SyntaxKind.AmpersandAmpersandToken];

/** The pieces of a rich text as its key shows them: elements by their place among their siblings, values by their name. */
const richText = (children: readonly ts.Expression[]): string | undefined => {
  const pieces = children.map((child, place) => {
    if (ts.isStringLiteralLike(child)) return child.text;
    if (ts.isObjectLiteralExpression(child)) return `{{${child.properties[0]?.name?.getText()}}}`;
    if (!ts.isCallExpression(child)) return undefined;
    const inner = richText(child.arguments.slice(2));
    return inner === undefined ? undefined : `<${place}>${inner}</${place}>`;
  });
  return pieces.includes(undefined) ? undefined : pieces.join('');
};

/** The key that `<Trans>` makes of its children. The compiler knows best which blanks between them count. */
const keyOfChildren = (element: ts.JsxElement) => {
  const {outputText} = ts.transpileModule(element.getText(), {
    fileName: 'element.tsx',
    compilerOptions: {jsx: ts.JsxEmit.React, target: ts.ScriptTarget.ESNext},
  });
  const created = ts.createSourceFile('element.js', outputText, ts.ScriptTarget.ESNext, true).statements.at(-1);
  return richText(((created as ts.ExpressionStatement).expression as ts.CallExpression).arguments.slice(2));
};

const placeOf = (node: ts.Node) => {
  const file = node.getSourceFile();
  return `${file.fileName}:${file.getLineAndCharacterOfPosition(node.getStart()).line + 1}`;
};

export const collectTexts = (program: ts.Program, fileNames: readonly string[]): CollectedTexts => {
  const checker = program.getTypeChecker();
  const texts = new Map<string, {plural: boolean}>();
  const unread: string[] = [];
  /** Fields whose content is translated where it is shown, such as a prop of a component. */
  const fields = new Set<ts.Node>();

  const add = (key: string, plural = false) => {
    if (key) texts.set(key, {plural: plural || Boolean(texts.get(key)?.plural)});
  };
  const isTranslation = (node: ts.Node): node is ts.CallExpression =>
    ts.isCallExpression(node) && checker.getTypeAtLocation(node.expression).symbol?.name === 'TFunction';

  /** The declaration of the field that an expression reads, also when a pattern has taken it out of its record. */
  const fieldOf = (expression: ts.Expression) => {
    const declaration = checker.getSymbolAtLocation(expression)?.valueDeclaration;
    if (!declaration || !ts.isBindingElement(declaration)) return declaration;
    if (declaration.initializer) read(declaration.initializer);
    const name = (declaration.propertyName ?? declaration.name).getText();
    return checker.getTypeAtLocation(declaration.parent).getProperty(name)?.valueDeclaration;
  };

  /** A text that is chosen from several, or from a table of constants, has all of them in its type. */
  const read = (expression: ts.Expression, plural?: boolean): void => {
    if (ts.isStringLiteralLike(expression)) return add(expression.text, plural);
    if (ts.isParenthesizedExpression(expression)) return read(expression.expression, plural);
    if (ts.isConditionalExpression(expression)) {
      return [expression.whenTrue, expression.whenFalse].forEach(side => read(side, plural));
    }
    if (ts.isBinaryExpression(expression) && CHOICES.includes(expression.operatorToken.kind)) {
      return [expression.left, expression.right].forEach(side => read(side, plural));
    }
    if (isTranslation(expression)) return;
    const type = checker.getTypeAtLocation(expression);
    const values = type.isUnion() ? type.types : [type];
    values.forEach(value => value.isStringLiteral() && add(value.value, plural));
    if (!values.some(({flags}) => flags & ts.TypeFlags.String)) return;
    const field = fieldOf(expression);
    if (field && ts.isPropertySignature(field) && fileNames.includes(field.getSourceFile().fileName)) fields.add(field);
    else unread.push(placeOf(expression));
  };

  /** Reads what the code puts into the translated fields; that may come out of further ones. */
  const readFields = (node: ts.Node): void => {
    if (ts.isJsxAttribute(node) || ts.isPropertyAssignment(node)) {
      const record = checker.getContextualType(node.parent);
      const field = record?.getProperty(node.name.getText())?.valueDeclaration;
      const given =
        node.initializer && ts.isJsxExpression(node.initializer) ? node.initializer.expression : node.initializer;
      if (field && fields.has(field) && given) read(given as ts.Expression);
    }
    ts.forEachChild(node, readFields);
  };

  const visit = (node: ts.Node): void => {
    if (isTranslation(node) && node.arguments[0]) {
      const [key, options] = node.arguments;
      read(key, Boolean(options && checker.getTypeAtLocation(options).getProperty('count')));
    } else if (ts.isJsxElement(node) && node.openingElement.tagName.getText() === 'Trans') {
      const key = keyOfChildren(node);
      const hasCount = node.openingElement.attributes.properties.some(({name}) => name?.getText() === 'count');
      if (key === undefined) unread.push(placeOf(node));
      else add(key, hasCount);
    } else if (ts.isJsxSelfClosingElement(node) && node.tagName.getText() === 'Trans') {
      const key = node.attributes.properties.find(({name}) => name?.getText() === 'i18nKey');
      const text = key && ts.isJsxAttribute(key) ? key.initializer : undefined;
      if (text && ts.isStringLiteral(text)) add(text.text);
      else unread.push(placeOf(node));
    }
    ts.forEachChild(node, visit);
  };

  const files = program.getSourceFiles().filter(({fileName}) => fileNames.includes(fileName));
  files.forEach(visit);
  for (let known = 0; known < fields.size;) {
    known = fields.size;
    files.forEach(readFields);
  }
  return {texts, unread: [...new Set(unread)]};
};
