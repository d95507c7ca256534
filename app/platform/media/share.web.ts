import { dialogs } from '../dialogs/dialogs';
import { browserDownload, namedFile } from '../files/browserDownload';
import { platformTexts as texts } from '../texts/platformTexts';
import type { Share } from './share';

/** False when the browser has no share sheet for this, or refuses it because the click was too long ago. */
async function tryShareSheet(data: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(data)) return false;
  return navigator.share(data).then(
    () => true,
    (error: Error) => error.name === 'AbortError',
  );
}

export const share: Share = {
  async file(uri, { title } = {}) {
    const file = await namedFile(uri);
    if (await tryShareSheet({ files: [file], title })) return;
    browserDownload(file);
    dialogs.alert(texts.fileDownloaded, texts.fileDownloadedMessage);
  },

  async link({ url, title, message }) {
    if (await tryShareSheet({ url, title, text: message })) return;
    try {
      await navigator.clipboard.writeText(url);
      dialogs.alert(texts.linkCopied, texts.linkCopiedMessage);
    } catch {
      await dialogs.prompt({
        title: texts.copyLink,
        message: texts.copyLinkMessage,
        defaultValue: url,
        confirmText: texts.ok,
        cancelText: texts.cancel,
      });
    }
  },
};
