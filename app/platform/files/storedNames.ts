import { files } from './files';

/** Stands for the app's folder in stored texts: on iOS each update of the app gives that another name. */
const ANY_FOLDER = 'file:///cache';

export const withoutFolder = (text: string): string => text.replaceAll(files.cacheDirectory, ANY_FOLDER);

export const withFolder = (text: string): string => text.replaceAll(ANY_FOLDER, files.cacheDirectory);
