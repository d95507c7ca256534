// A browser does not tell where its keyboard stands.
export { Fragment as RideKeyboard } from 'react';
