import type * as Screens from './editorScreens';

/** Running so much code stops a slow device for a second, so a module that is only fetched holds it. */
export const runEditorCode = () => require('./editorScreens') as typeof Screens;
