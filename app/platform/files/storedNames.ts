import { files } from './files';

/** Replaces the app's folder in stored texts, because on iOS each update of the app renames that folder. */
const ANY_FOLDER = 'file:///cache';

export const withoutFolder = (text: string): string => text.replaceAll(files.cacheDirectory, ANY_FOLDER);

export const withFolder = (text: string): string => text.replaceAll(ANY_FOLDER, files.cacheDirectory);
