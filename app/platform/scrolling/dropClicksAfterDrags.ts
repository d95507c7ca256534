import type { ComponentRef, RefCallback } from 'react';
import type { View } from 'react-native';

/** The `ref` of a view whose content moves with a drag. On phones a drag already cancels the press under it. */
export const dropClicksAfterDrags: RefCallback<ComponentRef<typeof View>> = () => {};
