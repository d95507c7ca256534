import { appInfo } from '../../platform/device/appInfo';

/** All distances are multiples of one step. */
export const space = (steps: number): number => steps * 4;

export const radius = { small: 12, large: 20 } as const;

/** The minimum width and height of anything that can be tapped. */
export const TOUCH_TARGET = 44;

/** The height of React Navigation's header on each system. */
export const topBarHeight = { ios: 44, android: 56, web: 64 }[appInfo.system];

export const navBarIconSize = 30;
