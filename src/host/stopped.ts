import { Alert } from 'react-native';
import { TRY_AGAIN } from './texts';

/** Tells that the application has stopped. The system draws it, as our own screens may be broken. */
export const showStopped = (text: string, tryAgain: () => void): void =>
  Alert.alert('Tarvo', text, [{ text: TRY_AGAIN, onPress: tryAgain }], { cancelable: false });
