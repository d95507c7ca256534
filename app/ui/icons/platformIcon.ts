import { PCIcon, PSIcon, STIcon, XboxIcon } from './pictureIcons';

const icons: Record<string, typeof PSIcon> = { xbox: XboxIcon, pc: PCIcon, st: STIcon };

/** An unknown platform gets the icon of "ps", since it also gets the prices of "ps". */
export const platformIcon = (platform: string | null | undefined) => icons[platform ?? ''] ?? PSIcon;
