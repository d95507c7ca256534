import { buildLink, postShareItem } from '../api/shareLinks';
import { showError } from '../core/errors/flashMessages';
import { logError } from '../core/errors/logError';
import { tr } from '../i18n/tr';
import { share } from '../platform/media/share';
import { toast } from '../ui/toasts/toast';

/** Asks the author of a new post to share it. `onAnswered` is not called if sharing fails. */
export function promptToSharePost(postId: string, previewUrl: string, onAnswered: () => void): void {
  toast.show({
    type: 'sharePost',
    props: {
      onLaterPress() {
        toast.hide();
        onAnswered();
      },
      onSharePress() {
        toast.hide();
        buildLink(postShareItem(previewUrl, postId))
          .then(share.link)
          .then(onAnswered, (failure) => {
            logError('Share post', failure);
            showError(tr('error'), tr('errors.tryAgain'));
          });
      },
    },
  });
}
