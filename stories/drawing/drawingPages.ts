export { DrawingPage } from './DrawingPage';
export { FontsPage } from './FontsPage';
