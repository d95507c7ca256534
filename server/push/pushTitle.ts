import { notificationTexts } from '../../app/i18n/notificationTexts.ts';
import { textsFor } from '../records/textsFor.ts';
import type { Services } from '../Services.ts';

/** What a user is told that another one did. */
export type Deed = keyof typeof notificationTexts.en;

/** "@mia liked your post", in the language of the user `to`. */
export const pushTitle = (services: Services, to: string, username: string, deed: Deed): string =>
  `@${username} ${textsFor(services, to, notificationTexts)[deed]}`;
