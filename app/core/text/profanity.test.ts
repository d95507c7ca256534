import { expect, test, vi } from 'vitest';

import { tr } from '../../i18n/tr';
import { dialogs } from '../../platform/dialogs/dialogs';
import { checkProfanity } from './profanity';

const alert = vi.spyOn(dialogs, 'alert').mockImplementation(() => {});

test.each(['', 'World class assist', 'Arsenal at Scunthorpe', 'Oh my GOD, god, God', 'kick_ass'])(
  '%j passes',
  (text) => {
    alert.mockClear();
    expect(checkProfanity(text)).toBe(true);
    expect(alert).not.toHaveBeenCalled();
  },
);

test.each(['ASS', 'what the (shit)!', 'first line\nshit', 'oh sh!+ no'])(
  '%j is refused with one alert',
  (text) => {
    alert.mockClear();
    expect(checkProfanity(text)).toBe(false);
    expect(alert.mock.calls).toEqual([[tr('profanity.title'), tr('profanity.message'), [{ text: 'OK' }]]]);
  },
);
