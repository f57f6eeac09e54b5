import feather from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf';
import {Montserrat_300Light} from '@expo-google-fonts/montserrat/300Light';
import {Montserrat_300Light_Italic} from '@expo-google-fonts/montserrat/300Light_Italic';
import {Montserrat_400Regular} from '@expo-google-fonts/montserrat/400Regular';
import {Montserrat_400Regular_Italic} from '@expo-google-fonts/montserrat/400Regular_Italic';
import {Montserrat_500Medium} from '@expo-google-fonts/montserrat/500Medium';
import {Montserrat_500Medium_Italic} from '@expo-google-fonts/montserrat/500Medium_Italic';
import {Montserrat_600SemiBold} from '@expo-google-fonts/montserrat/600SemiBold';
import {Montserrat_600SemiBold_Italic} from '@expo-google-fonts/montserrat/600SemiBold_Italic';
import {Montserrat_700Bold} from '@expo-google-fonts/montserrat/700Bold';
import {Montserrat_700Bold_Italic} from '@expo-google-fonts/montserrat/700Bold_Italic';
import {InteractionManager, StyleSheet} from 'react-native';
import {theme} from '@/common/theme';
import i18n, {getLocale} from '@/core/i18n';

const {fontFamily} = theme;

/** The weight and the file of each face. */
const faces = {
  Feather: [400, feather],
  [fontFamily.light]: [300, Montserrat_300Light],
  [fontFamily.regular]: [400, Montserrat_400Regular],
  [fontFamily.medium]: [500, Montserrat_500Medium],
  [fontFamily.semiBold]: [600, Montserrat_600SemiBold],
  [fontFamily.bold]: [700, Montserrat_700Bold],
  [fontFamily.lightItalic]: [300, Montserrat_300Light_Italic],
  [fontFamily.regularItalic]: [400, Montserrat_400Regular_Italic],
  [fontFamily.mediumItalic]: [500, Montserrat_500Medium_Italic],
  [fontFamily.semiBoldItalic]: [600, Montserrat_600SemiBold_Italic],
  [fontFamily.boldItalic]: [700, Montserrat_700Bold_Italic],
};

/** By its language the browser chooses how the page sounds, how Chinese characters look, and where lines may end. */
const setLanguage = (language: string) => {
  const page = document.documentElement;
  page.lang = language;
  page.style.wordBreak = language.startsWith('ko') ? 'keep-all' : ''; // Korean has spaces between its words
};

/** In the browser, a style sheet is also the function that gives a style's classes. */
const classOf = (style: object) => (StyleSheet as unknown as (style: object) => [string])(style)[0];

/**
 * The browser fetches a face when a text uses it. Until that comes, the text is drawn in another font. So are letters that
 * the face lacks, such as Japanese and Thai ones: they are as bold as the face only where the text has its weight, too.
 */
const declareFonts = () => {
  const weights = document.head.appendChild(document.createElement('style'));
  for (const [name, [weight, file]] of Object.entries(faces)) {
    const style = name.endsWith('Italic') ? 'italic' : 'normal';
    document.fonts.add(new FontFace(name, `url(${file})`, {style, weight: `${weight}`, display: 'swap'}));
    const {text} = StyleSheet.create({text: {fontFamily: name}});
    weights.append(`.${classOf(text)}, [style*="font-family: ${name}"] {font-weight: ${weight}}`);
  }
};

/**
 * A list measures once more just after it has been scrolled. If another screen covers it by then, it finds no height and
 * draws only its first rows. So it measures again when it is back.
 */
const followHiddenLists = () => {
  const known = new WeakSet<EventTarget>();
  const sizes = new ResizeObserver(changes =>
    changes.forEach(({target}) => target.clientHeight && target.dispatchEvent(new Event('scroll'))),
  );
  const follow = ({target}: Event) => {
    if (!(target instanceof Element) || known.has(target)) return;
    known.add(target);
    sizes.observe(target);
  };
  document.addEventListener('scroll', follow, {capture: true});
};

/** Gives the browser's page its fonts and its language, and keeps its lists drawn. */
export const preparePage = () => {
  followHiddenLists();
  // Lists draw their later rows when the browser has time, which it may tell only once something moves. With a limit (in
  // milliseconds) they wait for a timer instead.
  InteractionManager.setDeadline(50);
  declareFonts();
  setLanguage(getLocale());
  i18n.on('languageChanged', setLanguage);
};
