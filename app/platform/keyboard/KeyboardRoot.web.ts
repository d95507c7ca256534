// The browser moves a focused field above the keyboard by itself.
export { Fragment as KeyboardRoot } from 'react';
