import { useStored } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { type Copilot, glyph, Icon, type IconStyle, TopBarAction } from '../../ui';
import { showNextPlayerView, storedPlayerView } from '../storedChoices';
import { PlayerViewType } from './PlayerViewType';

const grid = (size: number) => (style: IconStyle) => (
  <Icon {...style} name="grid-outline" width={size} height={size} />
);

/** The button's icon and label, by the current view. They show which view is next. */
const nextViews = {
  [PlayerViewType.GridSmall]: { icon: grid(29), label: tr('screens.playersList.showFullCards') },
  [PlayerViewType.GridLarge]: { icon: glyph('list-outline'), label: tr('screens.playersList.showList') },
  [PlayerViewType.List]: { icon: grid(22), label: tr('screens.playersList.showSmallCards') },
};

/** Switches between the three views of the players found. */
export function PlayersNavigationButton({ copilot }: { copilot?: Copilot }) {
  const { icon, label } = nextViews[useStored(storedPlayerView)];
  return <TopBarAction {...copilot} icon={icon} accessibilityLabel={label} onPress={showNextPlayerView} />;
}
