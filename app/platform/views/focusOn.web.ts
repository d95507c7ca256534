import type * as Phones from './focusOn';

export const focusOn: typeof Phones.focusOn = (control) => (control as HTMLElement | null)?.focus();
