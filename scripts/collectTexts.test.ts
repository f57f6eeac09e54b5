import {join} from 'node:path';
import ts from 'typescript';
import {collectTexts} from './collectTexts';

const fileName = join(__dirname, 'fixture.tsx');
const fixture = `
import i18n from 'i18next';
import {Trans, useTranslation} from 'react-i18next';

const labels = {open: 'Open', closed: 'Closed'} as const;
const reasons: Partial<Record<string, string>> = {full: 'Full', left: 'Left'};
const looks: Record<string, {name: string; colour: string}> = {late: {name: 'Late', colour: 'red'}};
const greetingOf = (isEarly: boolean): string => {
  if (isEarly) return 'Good morning';
  return 'Good evening';
};
interface Language {code: string; name: string}
interface Tab {title: string; icon: string}
const tabs: Tab[] = [{title: 'Shifts', icon: 'clock'}, {title: i18n.t('Leaves'), icon: 'sun'}];
const Loading = ({text = 'Loading...'}: {text?: string}) => <i>{i18n.t(text)}</i>;
const Wrapped = ({hint}: {hint: string}) => <Loading text={hint} />;

interface Props {
  state: 'open' | 'closed';
  count: number;
  name: string;
  reply: () => string;
  language: Language;
}
export const Screen = ({state, count, name, reply, language}: Props) => {
  const {t} = useTranslation();
  const days = (text: string) => t(text, {count});
  const title = count ? 'Today' : 'Tomorrow';
  const more: (false | Tab)[] = [Boolean(count) && {title, icon: 'sun'}];
  days('{{count}} day');
  t(reasons[name] ?? '');
  t(looks[name].name);
  t(greetingOf(count > 1));
  t(language.name);
  t(labels[state]);
  t(count > 1 ? 'Some' : 'One');
  t('{{count}} Role', {count});
  t('Hello ' + reply());
  tabs.map(({title}) => t(title));
  return (
    <>
      <Wrapped hint="Please wait" />
      <Trans>
        Tap <b>here</b> to
        greet <b>{{name} as never}</b>.
      </Trans>
      <Trans i18nKey="Bye <0>{{name}}</0>" values={{name}} components={[<b />]} />
      <Trans i18nKey={count ? 'Stay' : 'Go'} />
    </>
  );
};`;

test('every form in which the code names a text is found', () => {
  const options = {
    jsx: ts.JsxEmit.ReactJSX,
    module: ts.ModuleKind.ESNext,
    moduleResolution: ts.ModuleResolutionKind.Bundler,
    strict: true,
    skipLibCheck: true,
  };
  const host = ts.createCompilerHost(options);
  const {getSourceFile, fileExists} = host;
  host.fileExists = name => name === fileName || fileExists(name);
  host.getSourceFile = (name, ...rest) =>
    name === fileName ? ts.createSourceFile(name, fixture, ts.ScriptTarget.ESNext, true) : getSourceFile(name, ...rest);

  const {texts, unread} = collectTexts(ts.createProgram([fileName], options, host), [fileName]);
  expect([...texts.keys()].sort()).toEqual([
    'Bye <0>{{name}}</0>',
    'Closed',
    'Full',
    'Go',
    'Good evening',
    'Good morning',
    'Late',
    'Leaves',
    'Left',
    'Loading...',
    'One',
    'Open',
    'Please wait',
    'Shifts',
    'Some',
    'Stay',
    'Tap <1>here</1> to greet <3>{{name}}</3>.',
    'Today',
    'Tomorrow',
    '{{count}} Role',
    '{{count}} day',
  ]);
  expect(texts.get('{{count}} Role')).toEqual({plural: true});
  expect(texts.get('{{count}} day')).toEqual({plural: true});
  expect(unread).toEqual([`${fileName}:38`, `${fileName}:34`]);
});
