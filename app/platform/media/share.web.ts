import { tr } from '../../i18n/tr';
import { dialogs } from '../dialogs/dialogs';
import { browserDownload, namedFile } from '../files/browserDownload';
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
    dialogs.alert(tr('browser.fileDownloaded'), tr('browser.fileDownloadedMessage'));
  },

  async link({ url, title, message }) {
    if (await tryShareSheet({ url, title, text: message })) return;
    try {
      await navigator.clipboard.writeText(url);
      dialogs.alert(tr('browser.linkCopied'), tr('browser.linkCopiedMessage'));
    } catch {
      await dialogs.prompt({
        title: tr('browser.copyLink'),
        message: tr('browser.copyLinkMessage'),
        defaultValue: url,
        confirmText: tr('ok'),
        cancelText: tr('common.cancel'),
      });
    }
  },
};
