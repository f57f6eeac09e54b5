import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';

// it would hide by itself before the first screen is ready
void preventAutoHideAsync();

export const hideSplashScreen = () => void hideAsync();
