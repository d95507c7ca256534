import { extensionFor, extensionOf, isWebUrl, withFileScheme } from './fileNames';
import { files } from './files';

/** For phones: the system saves and shares only local files, and recognizes their type by the extension. */
export async function localCopy(uri: string): Promise<string> {
  if (isWebUrl(uri)) {
    const copy = files.newName(extensionOf(uri) ?? 'jpg');
    await files.downloadTo(copy, uri);
    return copy;
  }
  const inlineType = /^data:([^;,]+)/.exec(uri)?.[1];
  if (inlineType) return files.write(await files.read(uri), extensionFor(inlineType) ?? 'png');
  return withFileScheme(uri);
}
