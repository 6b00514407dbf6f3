import { Alert } from 'react-native';

/** Shows one text in the system's own window. */
export const showAlert = (text: string): void => Alert.alert('', text);
