/*
 * Builds the menu below a card, in one form for ordinary squads and another for fantasy squads.
 * Ordinary items change the card through the draft straight away. In a fantasy squad an owned card
 * leaves only by a sale, which is calculated first and then confirmed in a dialog that states the
 * sums. Both forms share the item that opens the player's details.
 */
import { calcSale, canBeReward, cardOwnerPredicate } from '../../game/tables';
import { tr } from '../../i18n/tr';
import {
  CoinsBoost,
  CoinsIconLarge,
  confirmAlert,
  type IconRenderer,
  LoyaltyIcon,
  type MenuItem,
  TradableIcon,
  UntradableIcon,
  WLIcon,
} from '../../ui';
import { fantasySettings } from '../fantasy/fantasySettings';
import { changePlayerLoyalty, changePlayerReward, changePlayerTradable } from '../model/cardOperations';
import type { SquadCard } from '../model/squadCard';
import type { SquadDraft } from '../screen/SquadDraft';

const ON = '#79D315';

/**
 * Wraps an icon so that the menu still decides its size, while the colour is fixed here.
 */
const tinted =
  (icon: IconRenderer, tintColor?: string): IconRenderer =>
  ({ width, height }) =>
    icon({ width, height, tintColor });

const detailsItem = (onPress: () => void): MenuItem => ({
  icon: 'person-add-outline',
  title: tr('screens.squads.playerBio'),
  onPress,
});

export function menuItems(draft: SquadDraft, card: SquadCard, onPlayerBio: () => void): MenuItem[] {
  const loyalty: MenuItem = {
    customIcon: card.loyalty ? tinted(LoyaltyIcon, ON) : LoyaltyIcon,
    title: tr('screens.squads.loyalty'),
    onPress: () => draft.edit({ cards: changePlayerLoyalty(draft.cards, card, draft.context) }),
  };
  // The loyalty item is left out under newChemistry; the other items are the same in both models.
  return [
    ...(draft.context.newChemistry ? [] : [loyalty]),
    {
      customIcon: tinted(WLIcon),
      title: tr('screens.squads.makeReward'),
      onPress() {
        // The item stays visible for a card that can't be a reward, but pressing it then changes
        // nothing.
        if (canBeReward(card.player)) draft.edit({ cards: changePlayerReward(draft.cards, card) });
      },
    },
    {
      customIcon: card.tradable ? tinted(TradableIcon, ON) : tinted(UntradableIcon, 'red'),
      title: tr('screens.squads.tradable'),
      onPress() {
        // A reward must stay untradable, so the switch is ignored for it.
        if (!card.wlReward) draft.edit({ cards: changePlayerTradable(draft.cards, card) });
      },
    },
    detailsItem(onPlayerBio),
    {
      icon: 'trash-2-outline',
      title: tr('screens.squads.removeFromSquad'),
      onPress: () => draft.removeCard(card),
    },
  ];
}

export function fantasyMenuItems(draft: SquadDraft, card: SquadCard, onPlayerBio: () => void): MenuItem[] {
  const details = detailsItem(onPlayerBio);
  // Checked before ownership, so a squad that can't be edited offers neither a removal nor a sale.
  if (!draft.editable) return [details];
  // Nothing was paid for a card without an owner, so it is removed without a sale or a
  // confirmation.
  if (!cardOwnerPredicate(card)) {
    const onPress = () => draft.removeCard(card);
    return [details, { icon: 'trash-2-outline', title: tr('fantasySquad.titleRemove'), onPress }];
  }
  return [details, ...boostItems(draft, card), sellItem(draft, card)];
}

/** A sale with a boost is offered only if there is a profit to double and a boost left. */
function boostItems(draft: SquadDraft, card: SquadCard): MenuItem[] {
  // The last argument asks for the sale with a boost. For a card bought at 9000 and now worth
  // 10000, the sale brings 12000, of which 2000 is the boost.
  const { price, sell, boost = 0 } = calcSale(card, draft.platform, fantasySettings(), true);
  if (boost <= 0 || draft.boostsLeft <= 0) return [];
  // The boost is twice the profit, so half of it is the profit that the message shows: 10000 + 2 *
  // 1000 = 12000.
  const sums = { currentPrice: price, diff: boost / 2, total: sell, totalFixed: Math.round(sell) };
  const onPress = () =>
    confirmAlert(
      tr('fantasySquad.sellWithBoost', { name: card.player.fullname }),
      tr('fantasySquad.buttonSell'),
      () => draft.removeCard(card, { boosted: true }),
      tr('fantasySquad.sellWithBoostMessage', { ...sums, boostsLeft: draft.boostsLeft - 1 }),
    );
  return [{ customIcon: tinted(CoinsBoost), title: tr('fantasySquad.titleBoost'), onPress }];
}

function sellItem(draft: SquadDraft, card: SquadCard): MenuItem {
  const fees = fantasySettings();
  // Without a boost the tax is taken off: at a rate of 0.05 a price of 10000 brings 9500, and the
  // message gives the tax as 5 percent.
  const { sell } = calcSale(card, draft.platform, fees);
  const onPress = () =>
    confirmAlert(
      tr('fantasySquad.sellPlayers', { name: card.player.fullname }),
      tr('fantasySquad.buttonSell'),
      () => draft.removeCard(card),
      tr('fantasySquad.sellPlayerMessage', { coins: Math.round(sell), tax: Math.round(fees.tax * 100) }),
    );
  return { customIcon: tinted(CoinsIconLarge), title: tr('fantasySquad.titleSell'), onPress };
}
