/*
 * Takes a picture of the squad and shares it as a link, a feed post or a chat message. A confirmed
 * option first meets the busy check, then, for the post and the message, a permission check, and
 * then runs its own action. The actions start by capturing the view behind the shared ref and
 * differ in what they do with the resulting file paths. Their failures meet in one place, which
 * shows a message and makes the screen usable again.
 */
import { type ComponentRef, useRef, useState } from 'react';
import type { View } from 'react-native';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { buildLink, squadShareItem } from '../../api/shareLinks';
import { showError, showRecordedError } from '../../core/errors/flashMessages';
import { KoviraError } from '../../core/errors/KoviraError';
import { logError } from '../../core/errors/logError';
import { postScreenshotSettings, thumbPostScreenshotSettings } from '../../core/media/sharing';
import { saveImage } from '../../core/media/uploads';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate, replace } from '../../core/navigation/navigate';
import { ChatNavigatorNodes, FeedNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';
import { fingerprint } from '../../platform/fingerprint';
import { captureView } from '../../platform/media/captureView';
import { share } from '../../platform/media/share';
import { MessageParams } from '../../social/MessageParams';
import { whatIsSaved } from '../model/rebaseLineUp';
import { type ShareOption, ShareSquad } from './ShareSquad';

export function ShareSquadContainer({ navigation, route }: ScreenProps<'shareSquad'>) {
  const { squadId, name } = route.params;
  const picture = useRef<ComponentRef<typeof View>>(null);
  // Set while an option is being carried out; onConfirm ignores further taps until it is cleared.
  const [busyWith, setBusyWith] = useState<ShareOption>();

  /** Identifies the version: a squad that changed after a lost response is shared as a new one. */
  const lineUp = () => fingerprint(whatIsSaved({ ...route.params, formation: route.params.formation.name }));

  async function capture(...settings: Parameters<typeof captureView>[1][]) {
    try {
      // Promise.all returns the paths in the order of the settings, so callers can destructure
      // them by position. If one capture fails, the whole call fails.
      return await Promise.all(settings.map((each) => captureView(picture, each)));
    } catch (failure) {
      logError('Unable to capture squad', failure);
      // The cause is already logged, and this type makes run show the screenshot title instead of
      // the general "try again" text.
      throw new KoviraError('common', tr('errors.screenshotTitle'), 'ScreenshotAPI');
    }
  }

  /** Does nothing if the user has left the screen while the picture was made. */
  function leave(then?: () => void) {
    if (!navigation.isFocused()) return;
    // Going back comes first, so that the callback navigates from the screen below and this one
    // doesn't stay in the history.
    navigation.goBack();
    then?.();
  }

  // The Record type makes the compiler demand an action for a newly added option. Only the post
  // uses the side.
  const shareActions: Record<ShareOption, (side: number) => Promise<void>> = {
    async social() {
      const [path] = await capture(postScreenshotSettings);
      const url = await buildLink(squadShareItem(await saveImage(path!), squadId));
      // The upload and the link are done here, so the screen stops being busy before the wait for
      // sharing, not after it.
      setBusyWith(undefined);
      if (navigation.isFocused()) await share.link(url);
      leave();
    },
    async post(side) {
      const [path, thumbPath] = await capture(
        postScreenshotSettings,
        thumbPostScreenshotSettings(side, side),
      );
      const image = squarePicture(path!, side);
      // The thumbnail measures a third of the side, rounded down: a side of 350 gives 350 for the
      // image and 116 for this one.
      const thumbImage = squarePicture(thumbPath!, side / 3);
      leave(() =>
        navigate(navigation, FeedNavigatorNodes.ShareSquadPost, {
          image,
          thumbImage,
          squadId,
          lineUp: lineUp(),
        }),
      );
    },
    async direct() {
      const [path] = await capture(postScreenshotSettings);
      replace(
        navigation,
        ChatNavigatorNodes.Conversations,
        MessageParams.fromSquad(squadId, name, path!, lineUp()).data,
      );
    },
  };

  async function run(option: ShareOption, side: number) {
    setBusyWith(option);
    // The catch turns a rejection into a message, so the line after it also runs when an action
    // fails.
    await shareActions[option](side).catch((failure: unknown) =>
      failure instanceof KoviraError
        ? showRecordedError(failure)
        : showError(tr('errors.commonTitle'), tr('errors.tryAgain'), failure),
    );
    setBusyWith(undefined);
  }

  function onConfirm(option: ShareOption, side: number) {
    if (busyWith) return;
    if (option === 'social') void run(option, side);
    else actionWithPermissionCheck(option === 'post' ? 'post' : 'message', () => run(option, side));
  }

  return <ShareSquad squad={route.params} pictureRef={picture} busyWith={busyWith} onConfirm={onConfirm} />;
}

const squarePicture = (path: string, side: number) => ({
  path,
  mime: 'image/png',
  width: Math.floor(side),
  height: Math.floor(side),
});
