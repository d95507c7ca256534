import { ApiClient } from '../../api/ApiClient';
import { SAVE_TEMPLATE } from '../../api/documents/library';
import { downloadPostContent, saveImage, savePostContent } from '../../core/media/uploads';
import { uploadImages, withoutDeviceFiles } from './format/deviceFiles';
import { readDocument } from './format/readDocument';
import { hasOldLayout, readOldDocument } from './format/readOldDocument';
import { writeDocument } from './format/writeDocument';
import type { DocumentContent } from './layers';
import { usedAssets } from './usedInDocument';

export interface NewTemplate {
  content: DocumentContent;
  /** The file of the preview picture. */
  preview: string;
  name: string;
  access: string;
}

export async function saveTemplate({ content, preview, name, access }: NewTemplate): Promise<void> {
  const text = JSON.stringify(writeDocument(await uploadImages(content)));
  const [url, contentPath] = await Promise.all([saveImage(preview), savePostContent(text)]);
  await ApiClient.getInstance().mutate({
    mutation: SAVE_TEMPLATE,
    variables: { name, url, contentPath, access, assets: usedAssets(content) },
    // Without `url`: the preview is rendered again for each attempt.
    context: { intent: JSON.stringify([name, access, contentPath]) },
  });
}

/** Rejects if the template can't be loaded or isn't a document. */
export async function loadTemplate(contentPath: string): Promise<DocumentContent> {
  const json: unknown = JSON.parse(await downloadPostContent(contentPath));
  return withoutDeviceFiles(hasOldLayout(json) ? await readOldDocument(json) : readDocument(json));
}
