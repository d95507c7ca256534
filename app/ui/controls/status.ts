import type { ThemeToken } from '../../core/theme/themes';

/** What a control means. "control" is for controls that stand on a photo, and is white in both themes. */
export type Status = 'basic' | 'primary' | 'success' | 'info' | 'warning' | 'danger' | 'control';

export const statusTextColor: Record<Status, ThemeToken> = {
  basic: 'text-basic-color',
  primary: 'text-primary-color',
  success: 'text-success-color',
  info: 'text-info-color',
  warning: 'text-warning-color',
  danger: 'text-danger-color',
  control: 'text-control-color',
};
