import { shareAsync } from 'expo-sharing';
import { Platform, Share as SystemShare } from 'react-native';

import { mediaTypeOf } from '../files/fileNames';
import { localCopy } from '../files/localCopy';

/** The system's share sheet. Closing it without a choice is no failure. */
export interface Share {
  file(uri: string, options?: { title?: string }): Promise<void>;
  link(url: string): Promise<void>;
}

export const share: Share = {
  async file(uri, { title } = {}) {
    const file = await localCopy(uri);
    await shareAsync(file, { dialogTitle: title, mimeType: mediaTypeOf(file) });
  },

  async link(url) {
    // Android shares the message only.
    await SystemShare.share(Platform.OS === 'ios' ? { url } : { message: url });
  },
};
