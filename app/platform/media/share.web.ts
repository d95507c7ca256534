import { createElement } from 'react';

import { tr } from '../../i18n/tr';
import { dialogs } from '../dialogs/dialogs';
import { showScreenDialog } from '../dialogs/drawnDialogs';
import { browserDownload, namedFile } from '../files/browserDownload';
import { BrowserLinkDialog } from './BrowserLinkDialog';
import { openShareSheet, tryToShareFile } from './browserShareSheet';
import type * as Phones from './share';

export const share: typeof Phones.share = {
  async file(uri, { title } = {}) {
    const file = await namedFile(uri);
    if (await tryToShareFile(file, title)) return;
    browserDownload(file);
    dialogs.alert(tr('browser.fileDownloaded'), tr('browser.fileDownloadedMessage'));
  },

  async link(url) {
    if ((await openShareSheet({ url })) !== 'refused') return;
    try {
      await navigator.clipboard.writeText(url);
      dialogs.alert(tr('browser.linkCopied'), tr('browser.linkCopiedMessage'));
    } catch {
      await showScreenDialog<void>((onClose) => createElement(BrowserLinkDialog, { url, onClose }));
    }
  },
};
