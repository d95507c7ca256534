import { loadEngine } from '../platform/drawing/loadEngine';
import { whenIdle } from '../platform/scrolling/whenIdle';

/** In the browser the drawing engine is by far the largest download, and these screens can't do without it. */
const fetchEditor = () => Promise.all([import('./editorCode'), loadEngine()]);

export const loadEditor = () => fetchEditor().then(([{ runEditorCode }]) => runEditorCode());

/** Before it is needed. It must not stop what the user is doing meanwhile. */
export const preloadEditor = () => whenIdle().then(fetchEditor).then(whenIdle).then(loadEditor);
