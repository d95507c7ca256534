export { DrawingPage } from './DrawingPage';
