/*
 * Captures the player's header as a picture and passes it on as a link, a post or a chat message.
 * Each job goes through `run`, which refuses a second one, drives `pending` and sends the outcome
 * to a success or failure handler. Sharing takes a picture with a thumbnail and then offers the
 * ways; the link is a second run that uploads the picture. Sending captures one picture and opens
 * the chats.
 */
import { type ComponentRef, useRef, useState } from 'react';
import type { View } from 'react-native';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import { buildLink, playerShareItem } from '../../api/shareLinks';
import { showError, showRecordedError } from '../../core/errors/flashMessages';
import { KoviraError } from '../../core/errors/KoviraError';
import { logError } from '../../core/errors/logError';
import { postScreenshotSettings, thumbPostScreenshotSettings } from '../../core/media/sharing';
import { saveImage } from '../../core/media/uploads';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate, push } from '../../core/navigation/navigate';
import { ChatNavigatorNodes, FeedNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';
import { dialogs } from '../../platform/dialogs/dialogs';
import { captureView } from '../../platform/media/captureView';
import { share } from '../../platform/media/share';
import { MessageParams } from '../../social/MessageParams';
import { showShareOptions } from '../../ui';

type Navigation = ScreenProps<'playerDetails'>['navigation'];

const MIME = 'image/jpeg';

/**
 * The log gets the real cause, while the user sees a general message about the screenshot.
 */
function showCaptureFailure(failure: unknown) {
  logError('Capture player', failure);
  showRecordedError(new KoviraError('common', tr('errors.screenshotTitle'), 'ScreenshotAPI'));
}

const showLinkFailure = (failure: unknown) =>
  showError(tr('errors.commonTitle'), tr('errors.tryAgain'), failure);

/** Shares a picture of the view with the ref `header`: as a link, in a post or in a chat. */
export function usePlayerSharing(navigation: Navigation, { id, season }: { id: string; season: string }) {
  const header = useRef<ComponentRef<typeof View>>(null);
  // The ref changes at once, so it stops a second tap that comes before the next render. The state
  // exists to show the waiting overlay.
  const busy = useRef(false);
  const [pending, setPending] = useState(false);

  /** Runs one share at a time. A result is dropped if the user has left the screen. */
  async function run<Result>(
    work: () => Promise<Result>,
    onDone: (result: Result) => unknown,
    onFailure: (failure: unknown) => void,
  ) {
    // A refused job is dropped, not queued.
    if (busy.current) return;
    busy.current = true;
    setPending(true);
    try {
      // The lock is released before `onDone` runs. `offerWays` depends on this: it leads to
      // `shareLink`, which calls `run` again and would be refused if the first run still held the
      // lock.
      const result = await work().finally(() => {
        busy.current = false;
        setPending(false);
      });
      // Awaited inside the `try`, so a failure in `onDone` is reported by `onFailure` as well.
      if (navigation.isFocused()) await onDone(result);
    } catch (failure) {
      if (navigation.isFocused()) onFailure(failure);
    }
  }

  const capture = () => captureView(header, postScreenshotSettings);

  async function captureWithThumbnail() {
    // A header that isn't mounted measures 0. The thumbnail is described as a third of the size,
    // rounded down: a width of 350 gives 116.
    const width = Math.floor(header.current?.offsetWidth ?? 0);
    const height = Math.floor(header.current?.offsetHeight ?? 0);
    // Both pictures are taken at the same time, and if one fails, the whole job fails.
    const [path, thumbPath] = await Promise.all([
      capture(),
      captureView(header, thumbPostScreenshotSettings(width, height)),
    ]);
    return {
      image: { path, mime: MIME, width, height },
      thumbImage: {
        path: thumbPath,
        mime: MIME,
        width: Math.floor(width / 3),
        height: Math.floor(height / 3),
      },
    };
  }

  // Upload and link building are the work here, so their failure shows the link message and not
  // the one about the screenshot.
  const shareLink = (path: string) =>
    run(
      async () => buildLink(playerShareItem(await saveImage(path), id, season)),
      share.link,
      showLinkFailure,
    );

  // The permission is checked when the user picks the post, since a link needs no such check.
  function offerWays(pictures: Awaited<ReturnType<typeof captureWithThumbnail>>) {
    const post = () =>
      navigate(navigation, FeedNavigatorNodes.SharePlayerPost, { ...pictures, playerId: id, season });
    showShareOptions(
      dialogs.actionSheet,
      () => shareLink(pictures.image.path),
      () => actionWithPermissionCheck('post', post),
    );
  }

  const openChats = (path: string) =>
    push(navigation, ChatNavigatorNodes.Conversations, MessageParams.fromPlayer(id, path, season).data);

  return {
    header,
    pending,
    onShare: () => run(captureWithThumbnail, offerWays, showCaptureFailure),
    // Here the check comes before the capture, so no picture is taken for a user who may not send
    // messages.
    onSend: () => actionWithPermissionCheck('message', () => run(capture, openChats, showCaptureFailure)),
  };
}
