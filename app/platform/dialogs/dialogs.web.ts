export { drawnDialogs as dialogs } from './drawnDialogs';
