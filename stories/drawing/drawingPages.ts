export { ColorsPage } from '../editor/ColorsPage';
export { EditorPage } from '../editor/EditorPage';
export { GesturesPage } from '../editor/GesturesPage';
export { LibraryPage } from '../editor/LibraryPage';
export { TextLayerPage } from '../editor/TextLayerPage';
export { DrawingPage } from './DrawingPage';
export { FontsPage } from './FontsPage';
