import { Directory, File, Paths } from 'expo-file-system';

import { fetchFile } from './fetchFile';
import { isWebAddress, madeAt, newFileName, withFileScheme } from './fileNames';

/** Where Expo's libraries put picked and redrawn pictures. */
const OTHERS_FOLDERS = ['ImagePicker', 'ImageManipulator'];

const fileAt = (uri: string) => new File(withFileScheme(uri));

function emptyPlaceFor(uri: string): File {
  const file = fileAt(uri);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  if (file.exists) file.delete();
  return file;
}

/** Files in the app's cache folder. A file's `file://` name outlasts the process, also in the browser. */
export const files = {
  /** Without a "/" at its end. */
  cacheDirectory: Paths.cache.uri.replace(/\/$/, ''),

  /** A name that no file has yet; nothing is created. It says when it was made (`madeAt`). */
  newName: (extension: string): string => `${files.cacheDirectory}/${newFileName(extension)}`,

  /** The files under new names, and those that the system's picker and codec leave, as old as this or older. */
  async madeBefore(time: number): Promise<string[]> {
    const own = Paths.cache.list().filter(({ uri }) => madeAt(uri));
    const others = OTHERS_FOLDERS.map((name) => new Directory(Paths.cache, name));
    return [...own, ...others.flatMap((folder) => (folder.exists ? folder.list() : []))]
      .filter((file) => file instanceof File && (madeAt(file.uri) ?? file.modificationTime ?? 0) < time)
      .map(({ uri }) => uri);
  },

  /** The files of this folder below the cache directory. */
  async listFolder(path: string): Promise<string[]> {
    const folder = new Directory(Paths.cache, path);
    return folder.exists ? folder.list().map(({ uri }) => uri) : [];
  },

  /** Stores a new file and resolves with its name. */
  async write(content: Uint8Array | Blob, extension: string): Promise<string> {
    const uri = files.newName(extension);
    await files.writeTo(uri, content);
    return uri;
  },

  /** Stores or replaces the file of that name. */
  async writeTo(uri: string, content: Uint8Array | Blob): Promise<void> {
    const bytes = content instanceof Uint8Array ? content : await new Response(content).arrayBuffer();
    const file = emptyPlaceFor(uri);
    file.create();
    await file.write(bytes);
  },

  /** Takes a stored file, and also a `data:` or a web address. */
  async read(uri: string): Promise<Uint8Array<ArrayBuffer>> {
    if (uri.startsWith('data:')) {
      return Uint8Array.from(atob(uri.slice(uri.indexOf(',') + 1)), (letter) => letter.charCodeAt(0));
    }
    if (!isWebAddress(uri)) return fileAt(uri).bytes();
    return new Uint8Array(await fetchFile(uri, (response) => response.arrayBuffer()));
  },

  /** The file is either whole or not there. */
  async downloadTo(uri: string, url: string): Promise<void> {
    // Android writes straight into the target, so a broken download would pass for the file.
    const partial = fileAt(files.newName('part'));
    try {
      await File.downloadFileAsync(url, partial);
    } catch (error) {
      if (partial.exists) partial.delete();
      throw error;
    }
    await partial.move(emptyPlaceFor(uri));
  },

  exists: async (uri: string): Promise<boolean> => fileAt(uri).exists,

  async remove(uri: string): Promise<void> {
    const file = fileAt(uri);
    if (file.exists) file.delete();
  },

  /** The address that pictures and the drawing engine can load. Any other address than a file's stays as it is. */
  resolve: async (uri: string): Promise<string> => withFileScheme(uri),
  /** What `resolve` would give, if that is known without waiting. */
  resolveNow: (uri: string): string | undefined => withFileScheme(uri),
};
