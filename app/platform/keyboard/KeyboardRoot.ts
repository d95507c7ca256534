/** Stands around the whole app; `ScrollableAvoidKeyboard` hears of the keyboard through it. */
export { KeyboardProvider as KeyboardRoot } from 'react-native-keyboard-controller';
