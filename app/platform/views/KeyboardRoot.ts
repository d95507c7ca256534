/** Stands around the whole app; `KeyboardAwareScrollView` hears of the keyboard through it. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';
