// Compares the texts that the code translates with the tables in src/locales.
// --write adds missing texts untranslated. The English table has only what the code can't say: the forms of a plural.
// --prune removes texts that the code doesn't use. Look at the change: texts that come from the service go too.
import {readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {basename, join, relative} from 'node:path';
import ts from 'typescript';
import {ERROR_CODES, getErrorMessage} from '../src/store/cico/errorCodes';
import {collectTexts} from './collectTexts';

type Table = Record<string, string | null>;

const root = join(__dirname, '..');
const source = join(root, 'src');
const locales = join(source, 'locales');
const [write, prune] = ['--write', '--prune'].map(option => process.argv.includes(option));

const {fileNames, options} = ts.parseJsonConfigFileContent(
  ts.readConfigFile(join(root, 'tsconfig.json'), ts.sys.readFile).config,
  ts.sys,
  root,
);
// specimens are shown to developers only
const ours = fileNames.filter(name => name.startsWith(source) && !/(\.test|specimens)\.tsx?$/i.test(name));
const {texts: written, unread} = collectTexts(ts.createProgram(ours, options), ours);
// the reasons why the service refuses a clock action are translated too
const refusals = Object.values(ERROR_CODES).flatMap(code => getErrorMessage(code) ?? []);
const texts = new Map([...refusals.map(text => [text, {plural: false}] as const), ...written]);

/** Returns the placeholders and numbered elements of a text. Its translation must have the same. */
const marksOf = (text: string) =>
  (text.match(/{{.*?}}|<\/?\w+>/g) ?? [])
    .map(mark => mark.replace(/\s/g, ''))
    .sort()
    .join(' ');

const faults: string[] = [];
for (const file of readdirSync(locales).filter(name => name.endsWith('.json'))) {
  const language = basename(file, '.json');
  const table = JSON.parse(readFileSync(join(locales, file), 'utf8')) as Table;
  const forms = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
  const known = new Map(
    [...texts].flatMap(([text, {plural}]) =>
      plural ? forms.map(form => [`${text}_${form}`, text] as const) : [[text, text] as const],
    ),
  );
  const needed = [...known].filter(([key, text]) => language !== 'en' || key !== text);

  if (write) for (const [key, text] of needed) table[key] ??= language === 'en' ? text : null;
  if (prune) for (const key of Object.keys(table)) if (!known.has(key)) delete table[key];
  if (write || prune) {
    const sorted = Object.fromEntries(Object.entries(table).sort(([a], [b]) => (a < b ? -1 : 1)));
    writeFileSync(join(locales, file), `${JSON.stringify(sorted, null, 2)}\n`);
  }

  for (const [key] of needed) if (!(key in table)) faults.push(`${language} lacks ${JSON.stringify(key)}`);
  for (const [key, value] of Object.entries(table)) {
    if (value === '' || (value && marksOf(value) !== marksOf(key))) {
      faults.push(`${language} has other placeholders than its key: ${JSON.stringify(key)}`);
    }
  }
}

if (unread.length)
  console.log(
    `Not readable here, since made at run time:\n${unread.map(place => `  ${relative(root, place)}`).join('\n')}`,
  );
console.log(faults.length ? faults.join('\n') : `All ${texts.size} texts stand in every table.`);
if (faults.length) {
  console.log('\nnpm run translations -- --write adds missing texts.');
  process.exitCode = 1;
}
