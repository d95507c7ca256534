import { shareAsync } from 'expo-sharing';
import { Platform, Share as SystemShare } from 'react-native';

import { mediaTypeOf } from '../files/fileNames';
import { localCopy } from '../files/localCopy';

/**
 * Opens the system's share sheet. Resolves even if the user closes it without sharing. Browsers know that, and
 * there `file` rejects with `mediaFailures.cancelled`.
 */
export const share = {
  async file(uri: string, { title }: { title?: string } = {}): Promise<void> {
    const file = await localCopy(uri);
    await shareAsync(file, { dialogTitle: title, mimeType: mediaTypeOf(file) });
  },

  async link(url: string): Promise<void> {
    // Android shares only the message.
    await SystemShare.share(Platform.OS === 'ios' ? { url } : { message: url });
  },
};
