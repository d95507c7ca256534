import type * as Screens from './editorScreens';

/** Importing this module only fetches the editor's code. Running it can block a slow device for a second. */
export const runEditorCode = () => require('./editorScreens') as typeof Screens;
