import { files } from './files';

/** Stands for the app's folder in stored texts: on iOS each update of the app gives that another name. */
const ANY_FOLDER = 'file:///cache';

export const withoutFolder = (text: string): string => text.replaceAll(files.cacheDirectory, ANY_FOLDER);

/** Also takes texts of earlier versions, which name the folder of their time. */
export const withFolder = (text: string): string =>
  text.replace(/file:\/\/(\/cache|[^"]*\/Library\/Caches)(?=\/)/g, () => files.cacheDirectory);
