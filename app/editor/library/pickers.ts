import type { TemplateList } from '../../api/generated/library';
import type { PlayerVersionDetails } from '../../api/generated/playerFragments';
import type { CardPlayer } from '../../cards/cardRecords';
import { navigate, type Navigation, type RouteParams } from '../../core/navigation/navigate';
import { type Focusable, openPicker } from '../../core/navigation/openPicker';
import { EditorNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import type { Asset } from '../../core/stores/NavigationStore';
import { assetGroupIds } from '../../game/tables';

type Screen = Navigation & Focusable;

/** Opens the template store. */
export function pickTemplate(screen: Screen, onPicked: (template: TemplateList) => void): void {
  openPicker(screen, {
    open: () => navigate(screen, EditorNavigatorNodes.TemplateStore),
    pop: rootStore.navigation.popTemplate,
    onPicked,
  });
}

/** The groups that hold the pictures for a card's elements. */
export const cardAssetGroups = {
  nation: { groupId: assetGroupIds.nations, name: 'Nations' },
  league: { groupId: assetGroupIds.leagues, name: 'Leagues' },
  club: { groupId: assetGroupIds.clubs, name: 'Clubs' },
  chemistry: { groupId: assetGroupIds.chemistry, name: 'Chemistry' },
};

/** Lets the user choose a picture of a group, or upload one. */
export function pickAsset(
  screen: Screen,
  group: RouteParams['assetsGroup'],
  onPicked: (asset: Asset) => void,
): void {
  openPicker(screen, {
    open: () => navigate(screen, EditorNavigatorNodes.AssetsGroup, group),
    pop: rootStore.navigation.popAsset,
    onPicked,
  });
}

const designPicker =
  (store: 'rarityStore' | 'userCardsRarityStore') =>
  (screen: Screen, player: CardPlayer, onPicked: (version: PlayerVersionDetails) => void): void =>
    openPicker(screen, {
      open: () => navigate(screen, store, { player }),
      pop: rootStore.navigation.popPlayerVersion,
      onPicked,
    });

/** Lets the user choose a design of the card's season, or make one. */
export const pickDesign = designPicker(EditorNavigatorNodes.RarityStore);

/** For a card that the user owns. Only their own designs and those shared with them can be chosen. */
export const pickOwnedCardDesign = designPicker(EditorNavigatorNodes.UserCardsRarityStore);
