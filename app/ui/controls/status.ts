import type { ThemeToken } from '../../core/theme/themes';

/** The meaning of a control, shown by its colour. "control" is for controls on a photo: always white. */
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
