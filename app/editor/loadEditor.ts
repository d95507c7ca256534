import { loadEngine } from '../platform/drawing/loadEngine';

/** In the browser the drawing engine is by far the largest download, and these screens can't do without it. */
export const loadEditor = () => loadEngine().then(() => import('./editorScreens'));
