import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** The view around each row of a FlashList whose rows can go. On phones the list's own will do. */
export const ListCell: ComponentType<ViewProps> | undefined = undefined;
