import { sessionUserId } from '../../platform/backend/session';
import { newUuid } from '../../platform/device/uuid';

/** The server takes the text of one key once, however often it is sent. A changed text is another, with its own key. */
export interface Writing {
  text: string;
  key: string;
}

export const newWriting = (text = ''): Writing => ({ text, key: newUuid() });

const kept = new Map<string, Writing>();
const placeOf = (about: string) => `${sessionUserId()} ${about}`;

/**
 * What a user has written and the server didn't get. The field may be gone by then, or hold another text: so each waits
 * until its author writes about the same thing again.
 */
export const unsentTexts = {
  keep: (about: string, writing: Writing): void => void kept.set(placeOf(about), writing),

  take(about: string): Writing {
    const writing = kept.get(placeOf(about)) ?? newWriting();
    kept.delete(placeOf(about));
    return writing;
  },

  /** To be told of each text that has arrived: it may be one that had failed, or hold one. */
  arrived(about: string, text: string): void {
    if (text.includes(kept.get(placeOf(about))?.text ?? '')) kept.delete(placeOf(about));
  },
};
