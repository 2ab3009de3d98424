/** Something that is on or off, as the phone draws it. */
export { Switch } from 'react-native';
