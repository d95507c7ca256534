/*
 * Holds the translated texts for a list without cards from packs.
 */
import { tr } from '../../i18n/tr';
import type { EmptyStateParams } from '../../ui';

export const noCards: EmptyStateParams = {
  title: tr('fantasySquad.noCards.title'),
  subtitle: tr('fantasySquad.noCards.subtitle'),
  sign: 'gift-outline',
};
