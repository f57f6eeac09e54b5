import {Alert} from 'react-native';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Shows the phone's own alert. It stays until one of its buttons is pressed. */
export const showAlert = (title: string, message = '', buttons: AlertButton[] = [{text: 'OK'}]) =>
  Alert.alert(title, message, buttons, {cancelable: false});
