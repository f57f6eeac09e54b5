import Feather from '@expo/vector-icons/Feather';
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
import {useFonts} from 'expo-font';
import {theme} from '@/common/theme';

const {fontFamily} = theme;

const faces = {
  ...Feather.font,
  [fontFamily.light]: Montserrat_300Light,
  [fontFamily.regular]: Montserrat_400Regular,
  [fontFamily.medium]: Montserrat_500Medium,
  [fontFamily.semiBold]: Montserrat_600SemiBold,
  [fontFamily.bold]: Montserrat_700Bold,
  [fontFamily.lightItalic]: Montserrat_300Light_Italic,
  [fontFamily.regularItalic]: Montserrat_400Regular_Italic,
  [fontFamily.mediumItalic]: Montserrat_500Medium_Italic,
  [fontFamily.semiBoldItalic]: Montserrat_600SemiBold_Italic,
  [fontFamily.boldItalic]: Montserrat_700Bold_Italic,
};

/**
 * Returns whether texts can be drawn. Phones must wait for the fonts, since they don't draw a text again when its font
 * arrives late. If the fonts can't be loaded, the app uses the phone's own.
 */
export const useAppFonts = () => {
  const [loaded, error] = useFonts(faces);
  return loaded || error !== null || process.env.EXPO_OS === 'web';
};
