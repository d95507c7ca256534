export { DrawingPage } from './DrawingPage';
export { FontsPage } from './FontsPage';
export { GesturesPage } from '../editor/GesturesPage';
