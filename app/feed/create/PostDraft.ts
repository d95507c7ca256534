import { observableRef } from 'mobx';

import type { PlayerList } from '../../api/generated/playerFragments';
import { remoteSettingDefaults, type RemoteSettings } from '../../core/remoteSettings';
import { keyOfPress, newSendable, type Sendable } from '../../core/presses';
import { makeStore } from '../../core/stores/makeStore';
import { removeConsecutiveNewlines } from '../../social/posts/postText';

type Limits = Partial<Pick<RemoteSettings, 'maxPostImages' | 'maxTaggedPlayers'>>;

export const playerKey = ({ id, season }: Pick<PlayerList, 'id' | 'season'>) => `${id}_${season}`;

/** What the user adds to a finished picture before he posts it, as it is kept. */
export interface WrittenPost {
  text: string;
  originalQuality: boolean;
  /** The files of the extra photos, in the order shown. The main picture is not among them. */
  selectedImages: string[];
  selectedPlayers: PlayerList[];
  /** The same object in each draft of one work, so that what one has sent is known to the next. */
  sent: SentPost;
}

interface SentPost extends Sendable {
  /** The version that is out. */
  made?: string;
}

export class PostDraft implements WrittenPost {
  text = '';
  originalQuality = false;
  selectedImages: string[] = [];
  selectedPlayers: PlayerList[] = [];
  sent: SentPost = newSendable();
  sending = false;

  readonly #mostPhotos: number;
  readonly #mostPlayers: number;

  constructor(limits: Limits, { selectedPlayers = [], ...written }: Partial<WrittenPost> = {}) {
    this.#mostPhotos = limits.maxPostImages ?? remoteSettingDefaults.maxPostImages;
    this.#mostPlayers = limits.maxTaggedPlayers ?? remoteSettingDefaults.maxTaggedPlayers;
    Object.assign(this, written);
    makeStore(this, {
      selectedImages: observableRef,
      selectedPlayers: observableRef,
      sent: false,
    });
    for (const player of selectedPlayers) this.tagPlayer(player);
  }

  get written(): WrittenPost {
    const { text, originalQuality, selectedImages, selectedPlayers, sent } = this;
    return { text, originalQuality, selectedImages, selectedPlayers, sent };
  }

  get photosLeft(): number {
    return Math.max(0, this.#mostPhotos - this.selectedImages.length);
  }

  get tagPlayerAvailable(): boolean {
    return this.selectedPlayers.length < this.#mostPlayers;
  }

  /** All that the post would be now. */
  versionWith(picture: string): string {
    const { text, originalQuality, selectedImages, selectedPlayers } = this;
    return JSON.stringify({
      text,
      originalQuality,
      selectedImages,
      players: selectedPlayers.map(playerKey),
      picture,
    });
  }

  /** Of all versions with keys from here the server makes one. What is changed after that is another post. */
  keyFor(version: string): string {
    if (this.sent.made !== undefined && this.sent.made !== version)
      Object.assign(this.sent, newSendable(), { made: undefined });
    return keyOfPress(this.sent, version);
  }

  setText(text: string): void {
    this.text = removeConsecutiveNewlines(text);
  }

  setOriginalQuality(originalQuality: boolean): void {
    this.originalQuality = originalQuality;
  }

  addImages(paths: readonly string[]): void {
    this.selectedImages = [...new Set([...this.selectedImages, ...paths.slice(0, this.photosLeft)])];
  }

  setImages(paths: string[]): void {
    this.selectedImages = paths;
  }

  tagPlayer(player: PlayerList): void {
    const tagged = this.selectedPlayers.some((other) => playerKey(other) === playerKey(player));
    if (!tagged && this.tagPlayerAvailable) this.selectedPlayers = [...this.selectedPlayers, player];
  }

  setPlayers(players: PlayerList[]): void {
    this.selectedPlayers = players;
  }

  setSending(sending: boolean): void {
    this.sending = sending;
  }
}
