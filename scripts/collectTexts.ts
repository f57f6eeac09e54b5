import ts from 'typescript';

/** The texts that the code has translated. */
export interface CollectedTexts {
  /** Each text, and whether it is translated with a count. */
  readonly texts: ReadonlyMap<string, {readonly plural: boolean}>;
  /** The places in the code whose texts are only known at run time. */
  readonly unread: readonly string[];
}

/** These operators choose one of two texts. `&&` is no such choice: its left side is a condition. */
const CHOICES = [ts.SyntaxKind.BarBarToken, ts.SyntaxKind.QuestionQuestionToken];

/** Returns the key of a rich text. In it an element stands as its place among its siblings, a value as its name. */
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

/** Returns the key that `<Trans>` makes of its children. The compiler decides which blanks between them count. */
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

/** Returns the expressions that a function returns. */
const resultsOf = (declaration?: ts.Node): ts.Expression[] => {
  const body = declaration && ts.isFunctionLike(declaration) && 'body' in declaration && declaration.body;
  if (!body) return [];
  const results: ts.Expression[] = [];
  const visit = (node: ts.Node): void => {
    if (ts.isReturnStatement(node) && node.expression) results.push(node.expression);
    else if (!ts.isFunctionLike(node)) ts.forEachChild(node, visit);
  };
  if (ts.isBlock(body)) visit(body);
  else results.push(body as ts.Expression);
  return results;
};

export const collectTexts = (program: ts.Program, fileNames: readonly string[]): CollectedTexts => {
  const checker = program.getTypeChecker();
  const texts = new Map<string, {plural: boolean}>();
  const unread = new Set<string>();
  /** Props, fields and parameters whose values are translated by the code that receives them. */
  const slots = new Map<ts.Node, {plural: boolean; isFilled: boolean; place: string}>();
  const followed = new Set<ts.Node>();

  const add = (key: string, plural: boolean) => {
    if (key) texts.set(key, {plural: plural || Boolean(texts.get(key)?.plural)});
  };
  const isOurs = (node: ts.Node) => fileNames.includes(node.getSourceFile().fileName);
  const isTranslation = (node: ts.Node): node is ts.CallExpression =>
    ts.isCallExpression(node) && checker.getTypeAtLocation(node.expression).symbol?.name === 'TFunction';

  /** Returns the declaration, or the field of the record if a destructuring pattern has taken it out of one. */
  const originsOf = (declaration: ts.Declaration, plural: boolean): readonly ts.Declaration[] => {
    if (!ts.isBindingElement(declaration)) return [declaration];
    if (declaration.initializer) read(declaration.initializer, plural);
    const name = (declaration.propertyName ?? declaration.name).getText();
    return checker.getTypeAtLocation(declaration.parent).getProperty(name)?.declarations ?? [];
  };

  /** Reads the texts that a variable, a field or a function's result can hold. Returns false if it finds none. */
  const follow = (expression: ts.Expression, plural: boolean): boolean => {
    if (ts.isElementAccessExpression(expression)) return follow(expression.expression, plural);
    if (ts.isCallExpression(expression)) {
      const called = checker.getResolvedSignature(expression)?.declaration;
      const results = resultsOf(called);
      if (called) readOnce(called, results, plural);
      return results.length > 0;
    }
    const symbol = ts.isShorthandPropertyAssignment(expression.parent)
      ? checker.getShorthandAssignmentValueSymbol(expression.parent)
      : checker.getSymbolAtLocation(expression);
    const isImported = symbol && symbol.flags & ts.SymbolFlags.Alias;
    const declarations = (isImported ? checker.getAliasedSymbol(symbol) : symbol)?.declarations ?? [];
    const origins = declarations.flatMap(declaration => originsOf(declaration, plural));
    return origins.length > 0 && origins.every(origin => followDeclaration(origin, plural, expression));
  };
  const followDeclaration = (origin: ts.Declaration, plural: boolean, reader: ts.Expression) => {
    if (!isOurs(origin)) return false;
    // the arguments of a callback can't be read
    const isGivenByUs = ts.isParameter(origin) && !ts.isCallExpression(origin.parent.parent);
    if (ts.isPropertySignature(origin) || isGivenByUs) {
      const slot = slots.get(origin) ?? {plural, isFilled: false, place: placeOf(reader)};
      slots.set(origin, {...slot, plural: plural || slot.plural});
      return true;
    }
    const value = ts.isVariableDeclaration(origin) || ts.isPropertyAssignment(origin) ? origin.initializer : undefined;
    if (value) readOnce(origin, [value], plural);
    return Boolean(value);
  };
  const readOnce = (origin: ts.Node, values: readonly ts.Expression[], plural: boolean) => {
    if (followed.has(origin)) return;
    followed.add(origin);
    values.forEach(value => read(value, plural));
  };

  /** Reads every text that an expression can be. One chosen from several constants has all of them in its type. */
  const read = (expression: ts.Expression, plural: boolean): void => {
    const readAll = (parts: readonly ts.Expression[]) => parts.forEach(part => read(part, plural));
    if (ts.isStringLiteralLike(expression)) return add(expression.text, plural);
    if (ts.isParenthesizedExpression(expression) || ts.isAsExpression(expression))
      return readAll([expression.expression]);
    if (ts.isConditionalExpression(expression)) return readAll([expression.whenTrue, expression.whenFalse]);
    if (ts.isBinaryExpression(expression)) {
      const {left, right, operatorToken} = expression;
      if (CHOICES.includes(operatorToken.kind)) return readAll([left, right]);
      if (operatorToken.kind === ts.SyntaxKind.AmpersandAmpersandToken) return read(right, plural);
    }
    if (ts.isArrayLiteralExpression(expression)) return readAll(expression.elements);
    if (ts.isObjectLiteralExpression(expression)) {
      return readAll(expression.properties.filter(ts.isPropertyAssignment).map(({initializer}) => initializer));
    }
    if (isTranslation(expression)) return;
    const type = checker.getTypeAtLocation(expression);
    const values = type.isUnion() ? type.types : [type];
    values.forEach(value => value.isStringLiteral() && add(value.value, plural));
    const isOpen = values.some(({flags}) => flags & (ts.TypeFlags.String | ts.TypeFlags.Object));
    if (isOpen && !follow(expression, plural)) unread.add(placeOf(expression));
  };

  /** Reads the values that the code puts into the slots. They may come from slots that are only found by this. */
  const readSlots = (node: ts.Node): void => {
    const give = (declarations: readonly ts.Node[] = [], given?: ts.Node) => {
      for (const declaration of declarations) {
        const slot = slots.get(declaration);
        if (!slot || !given) continue;
        slot.isFilled = true;
        read(given as ts.Expression, slot.plural);
      }
    };
    const fieldsOf = (name: ts.Node) => {
      const record = checker.getContextualType(node.parent as ts.Expression);
      // in a list with conditions (`isShown && {…}`) the type is a record or `false`
      const records = record?.isUnion() ? record.types : record ? [record] : [];
      return records.flatMap(type => type.getProperty(name.getText())?.declarations ?? []);
    };
    if (ts.isShorthandPropertyAssignment(node)) give(fieldsOf(node.name), node.name);
    else if (ts.isPropertyAssignment(node)) give(fieldsOf(node.name), node.initializer);
    else if (ts.isJsxAttribute(node)) {
      const given = node.initializer;
      give(fieldsOf(node.name), given && ts.isJsxExpression(given) ? given.expression : given);
    } else if (ts.isCallExpression(node)) {
      const parameters = checker.getResolvedSignature(node)?.declaration?.parameters ?? [];
      node.arguments.forEach((given, place) => give(parameters.slice(place, place + 1), given));
    }
    ts.forEachChild(node, readSlots);
  };

  const visit = (node: ts.Node): void => {
    if (isTranslation(node) && node.arguments[0]) {
      const [key, options] = node.arguments;
      read(key, Boolean(options && checker.getTypeAtLocation(options).getProperty('count')));
    } else if (ts.isJsxOpeningLikeElement(node) && node.tagName.getText() === 'Trans') {
      const attribute = (name: string) =>
        node.attributes.properties.filter(ts.isJsxAttribute).find(given => given.name.getText() === name)?.initializer;
      const hasCount = Boolean(attribute('count'));
      const key = attribute('i18nKey');
      const given = key && ts.isJsxExpression(key) ? key.expression : key;
      const text = ts.isJsxOpeningElement(node) ? keyOfChildren(node.parent) : undefined;
      if (text !== undefined) add(text, hasCount);
      else if (given) read(given as ts.Expression, hasCount);
      else unread.add(placeOf(node));
    }
    ts.forEachChild(node, visit);
  };

  const files = program.getSourceFiles().filter(({fileName}) => fileNames.includes(fileName));
  files.forEach(visit);
  for (let known = 0; known < slots.size;) {
    known = slots.size;
    files.forEach(readSlots);
  }
  // a slot that no code fills gets its text from the service
  for (const {isFilled, place} of slots.values()) if (!isFilled) unread.add(place);
  return {texts, unread: [...unread]};
};
