import { Directory, File, Paths } from 'expo-file-system';

import { fetchFile } from './fetchFile';
import { isWebUrl, madeAt, newFileName, withFileScheme } from './fileNames';

/** The folders in which Expo's libraries put picked and edited pictures. */
const OTHERS_FOLDERS = ['ImagePicker', 'ImageManipulator'];

const fileAt = (uri: string) => new File(withFileScheme(uri));

function emptyPlaceFor(uri: string): File {
  const file = fileAt(uri);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  if (file.exists) file.delete();
  return file;
}

/** Files in the app's cache folder. Their `file://` names stay valid after a restart, also in the browser. */
export const files = {
  /** Without a "/" at its end. */
  cacheDirectory: Paths.cache.uri.replace(/\/$/, ''),

  /** Returns an unused name without creating a file. The name contains the current time (see `madeAt`). */
  newName: (extension: string): string => `${files.cacheDirectory}/${newFileName(extension)}`,

  /**
   * Files made before `time`: those named by `newName`, and those that the system's picker and codec leave.
   */
  async madeBefore(time: number): Promise<string[]> {
    const own = Paths.cache.list().filter(({ uri }) => madeAt(uri));
    const others = OTHERS_FOLDERS.map((name) => new Directory(Paths.cache, name));
    return [...own, ...others.flatMap((folder) => (folder.exists ? folder.list() : []))]
      .filter((file) => file instanceof File && (madeAt(file.uri) ?? file.modificationTime ?? 0) < time)
      .map(({ uri }) => uri);
  },

  /** The files in a folder of the cache directory. */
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

  /** Reads a stored file, a `data:` URL or a web URL. */
  async read(uri: string): Promise<Uint8Array<ArrayBuffer>> {
    if (uri.startsWith('data:')) {
      return Uint8Array.from(atob(uri.slice(uri.indexOf(',') + 1)), (letter) => letter.charCodeAt(0));
    }
    if (!isWebUrl(uri)) return fileAt(uri).bytes();
    return new Uint8Array(await fetchFile(uri, (response) => response.arrayBuffer()));
  },

  /** A download that fails leaves no partial file. */
  async downloadTo(uri: string, url: string): Promise<void> {
    // Android writes straight into the target, so a broken download would look like the complete file.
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

  /**
   * Returns the URL from which picture views and Skia can load a file. All other URLs are returned unchanged.
   */
  resolve: async (uri: string): Promise<string> => withFileScheme(uri),
  /** The result of `resolve`, if it is known synchronously. */
  resolveNow: (uri: string): string | undefined => withFileScheme(uri),
};
