import { createElement } from 'react';

import { tr } from '../../i18n/tr';
import { dialogs } from '../dialogs/dialogs';
import { showScreenDialog } from '../dialogs/drawnDialogs';
import { browserDownload, namedFile } from '../files/browserDownload';
import { BrowserLinkDialog } from './BrowserLinkDialog';
import type * as Phones from './share';

/** Returns false if the browser can't share this, or refuses because the user's click was too long ago. */
async function tryShareSheet(data: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(data)) return false;
  return navigator.share(data).then(
    () => true,
    (error: Error) => error.name === 'AbortError',
  );
}

export const share: typeof Phones.share = {
  async file(uri, { title } = {}) {
    const file = await namedFile(uri);
    if (await tryShareSheet({ files: [file], title })) return;
    browserDownload(file);
    dialogs.alert(tr('browser.fileDownloaded'), tr('browser.fileDownloadedMessage'));
  },

  async link(url) {
    if (await tryShareSheet({ url })) return;
    try {
      await navigator.clipboard.writeText(url);
      dialogs.alert(tr('browser.linkCopied'), tr('browser.linkCopiedMessage'));
    } catch {
      await showScreenDialog<void>((onClose) => createElement(BrowserLinkDialog, { url, onClose }));
    }
  },
};
