import { loadEngine } from '../platform/drawing/loadEngine';
import { whenIdle } from '../platform/scrolling/whenIdle';

/** In the browser these screens also need Skia, which is by far the largest download. */
const fetchEditor = () => Promise.all([import('./editorCode'), loadEngine()]);

export const loadEditor = () => fetchEditor().then(([{ runEditorCode }]) => runEditorCode());

/** Loads the editor before it is needed, while the app is idle, so that it doesn't block the user. */
export const preloadEditor = () => whenIdle().then(fetchEditor).then(whenIdle).then(loadEditor);
