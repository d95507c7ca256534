import { useStored } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { type Copilot, glyph, Icon, type IconStyle, TopBarAction } from '../../ui';
import { showNextPlayerView, storedPlayerView } from '../storedChoices';
import { PlayerViewType } from './PlayerViewType';

const grid = (size: number) => (style: IconStyle) => (
  <Icon {...style} name="grid-outline" width={size} height={size} />
);

/** By the view that is shown: each announces the next one. */
const nextViews = {
  [PlayerViewType.GridSmall]: { icon: grid(29), label: tr('screens.playersList.showFullCards') },
  [PlayerViewType.GridLarge]: { icon: glyph('list-outline'), label: tr('screens.playersList.showList') },
  [PlayerViewType.List]: { icon: grid(22), label: tr('screens.playersList.showSmallCards') },
};

/** Goes round the three ways of showing the players that were found. */
export function PlayersNavigationButton({ copilot }: { copilot?: Copilot }) {
  const { icon, label } = nextViews[useStored(storedPlayerView)];
  return <TopBarAction {...copilot} icon={icon} accessibilityLabel={label} onPress={showNextPlayerView} />;
}
