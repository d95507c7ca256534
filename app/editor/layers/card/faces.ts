import type { PlayerList } from '../../../api/generated/playerFragments';
import { getHDMultiplierForPlayerImage } from '../../../cards/captureScale';
import { getDefaultCardSize } from '../../../cards/cardGeometry';
import type { Size } from '../../../core/geometry';
import { navigate, type Navigation } from '../../../core/navigation/navigate';
import { type Focusable, openPicker } from '../../../core/navigation/openPicker';
import { pickPlayer } from '../../../core/navigation/pickPlayer';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import { rootStore } from '../../../core/rootStore';
import { photoShape } from '../../fitting/face/faceRules';
import type { Face } from '../../model/card/playerCard';

export type Screen = Navigation & Focusable;

/** The size in pixels to which a photo is cropped before the user fits it into the card. */
export function photoSizeFor({ playerVersion, imageWidth, imageHeight }: PlayerList): Size {
  const face = getDefaultCardSize(playerVersion, imageWidth === imageHeight ? 'basic' : 'dynamic');
  const sharp = (length: number) => Math.round(length * getHDMultiplierForPlayerImage());
  return photoShape({ width: sharp(face.imageWidth), height: sharp(face.imageHeight) });
}

/** Opens the players list. Resolves to undefined if the user comes back without a choice. */
export const faceOfPlayer = (screen: Screen) =>
  new Promise<Face | undefined>((resolve) =>
    pickPlayer(
      screen,
      { filters: [] },
      ({ player: { avatar, thumbAvatar, imageWidth, imageHeight } }) =>
        resolve({ avatar, thumbAvatar, imageWidth, imageHeight }),
      () => resolve(undefined),
    ),
  );

/** Lets the user fit a picture into this player's card. Resolves to undefined if they cancel. */
export const showPlayerImageEditor = (screen: Screen, player: PlayerList, newImagePath: string) =>
  new Promise<Face | undefined>((resolve) =>
    openPicker(screen, {
      open: () => navigate(screen, EditorNavigatorNodes.PlayerImageEditor, { player, newImagePath }),
      pop: rootStore.navigation.popFilteredImageUri,
      // There is a size only if the user has switched between a square and a tall face.
      onPicked: ({ uri, width = player.imageWidth, height = player.imageHeight }) =>
        resolve(
          uri === undefined
            ? undefined
            : { avatar: uri, thumbAvatar: null, imageWidth: width, imageHeight: height },
        ),
    }),
  );
