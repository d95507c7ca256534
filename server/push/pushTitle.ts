import { notificationTexts } from '../../app/i18n/notificationTexts.ts';
import { textsFor } from '../records/textsFor.ts';
import type { Services } from '../Services.ts';

/** "@mia liked your post", in the language of the user `to`. */
export const pushTitle = (
  services: Services,
  to: string,
  username: string,
  news: keyof typeof notificationTexts.en,
): string => `@${username} ${textsFor(services, to, notificationTexts)[news]}`;
