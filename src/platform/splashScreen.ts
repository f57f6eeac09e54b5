import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';

void preventAutoHideAsync();

export const hideSplashScreen = () => void hideAsync();
