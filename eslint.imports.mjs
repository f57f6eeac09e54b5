// The lint's own rules on which file may import which. Types count: a file is only understood with what it names.
import {existsSync, readFileSync} from 'node:fs';
import {dirname, relative, resolve} from 'node:path';

const SOURCE = resolve('src');

/** Returns the path that a name in an import stands for, without its ending; undefined for packages. */
const pathOf = (name, importer) => {
  if (name.startsWith('@/')) return resolve(SOURCE, name.slice(2));
  return name.startsWith('.') ? resolve(dirname(importer), name) : undefined;
};

/** Runs a rule's check on every import and on every export from another file. */
const onImports = check => {
  const visit = node => node.source && check(node, node.source.value);
  return {ImportDeclaration: visit, ExportNamedDeclaration: visit, ExportAllDeclaration: visit};
};

/** The rows of src: a file imports from its own folder and from the rows above. Features are neighbours. */
const ROWS = ['locales', 'platform', 'core', 'model', 'store', 'common', 'a feature', 'app'];
const rowOf = folder => ROWS.indexOf(ROWS.includes(folder) ? folder : 'a feature');

const rows = {
  meta: {
    type: 'problem',
    messages: {below: '{{from}} may not import {{to}}, which does not lie above it.'},
    schema: [],
  },
  create: context =>
    onImports((node, name) => {
      const path = pathOf(name, context.filename);
      if (!path) return;
      const [from, to] = [context.filename, path].map(file => relative(SOURCE, file));
      const [own, other] = [from, to].map(file => file.split('/')[0]);
      if (own !== other && other !== '..' && rowOf(other) >= rowOf(own))
        context.report({node, messageId: 'below', data: {from, to}});
    }),
};

const memoize = compute => {
  const known = new Map();
  return key => known.get(key) ?? known.set(key, compute(key)).get(key);
};

/** A module with variants counts as its phone's; a variant that imports the others' types makes no circle. */
const ENDINGS = ['.ts', '.tsx', '/index.ts', '/index.tsx'];
const fileAt = memoize(path => ENDINGS.map(ending => path + ending).find(existsSync) ?? '');

/** The files that a file imports. Each is read once in a run. */
const importsOf = memoize(file => {
  const statements = readFileSync(file, 'utf8').matchAll(/^(?:import|export)\s(?:[^;'"]*\sfrom\s)?['"]([^'"]+)['"]/gm);
  return [...statements].flatMap(([, name]) => fileAt(pathOf(name, file) ?? '') || []);
});

/** Returns the files by which one file imports another, if it does. Files that were seen before don't lead there. */
const findWay = (from, to, seen) => {
  if (from === to) return [to];
  if (seen.has(from)) return undefined;
  seen.add(from);
  for (const next of importsOf(from)) {
    const way = findWay(next, to, seen);
    if (way) return [from, ...way];
  }
};

const circles = {
  meta: {type: 'problem', messages: {circle: 'These imports run in a circle: {{way}}.'}, schema: []},
  create: context => {
    const seen = new Set();
    return onImports((node, name) => {
      const file = fileAt(pathOf(name, context.filename) ?? '');
      const way = file && findWay(file, context.filename, seen);
      if (!way) return;
      const names = [context.filename, ...way].map(step => relative('.', step));
      context.report({node, messageId: 'circle', data: {way: names.join(' → ')}});
    });
  },
};

export default {rules: {circles, rows}};
