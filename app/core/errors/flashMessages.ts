import { tr } from '../../i18n/tr';
import { UserChangedError } from '../../platform/backend/signIn/session';
import { haptics } from '../../platform/device/haptics';
import { isCancel } from '../../platform/media/PickedMedia';
import { flashBar, type FlashMessage } from './flashBar';
import type { KoviraError } from './KoviraError';
import { logError } from './logError';
import { reasonOf } from './reasonOf';

type FlashStyle = FlashMessage['style'];

/** Whether the user has cancelled this, or the message would reach the next user. */
export const isSilent = (failure: unknown): boolean =>
  failure instanceof UserChangedError || isCancel(failure);

export function showError(
  message: string,
  description?: string,
  failure?: unknown,
  style?: FlashStyle,
): void {
  if (isSilent(failure)) return;
  if (failure !== undefined && failure !== null) logError(message, failure);
  flashBar.show({
    message,
    description: reasonOf(failure) ?? description,
    type: 'danger',
    icon: 'danger',
    style,
  });
}

export function showSuccess(message: string, description?: string, style?: FlashStyle): void {
  flashBar.show({ message, description, type: 'success', icon: 'success', style });
  haptics.play('notificationSuccess');
}

/** A title without a text is shown as the body, under the heading "Info". */
export function showInfo(title: string | undefined, text?: string, duration = 3000): void {
  const message = title && text ? title : 'Info';
  const description = title ? text || title : undefined;
  flashBar.show({ message, description, type: 'info', icon: 'info', duration });
  haptics.play('notificationSuccess');
}

const headings = {
  api: 'errors.serverTitle',
  common: 'errors.commonTitle',
  auth: 'errors.serverTitle',
} as const;

export function showKoviraError(error: KoviraError): void {
  logError(error.domain, new Error(error.message));
  showRecordedError(error);
}

/** Shows an error that has already been logged. */
export function showRecordedError({ domain, message }: KoviraError): void {
  showError(domain in headings ? tr(headings[domain]) : '', message);
  haptics.play('notificationError');
}
