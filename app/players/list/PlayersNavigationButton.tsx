import { useStored } from '../../core/storage';
import { platformTexts } from '../../platform/texts/platformTexts';
import { type Copilot, glyph, Icon, type IconStyle, TopBarAction } from '../../ui';
import { showNextPlayerView, storedPlayerView } from '../storedChoices';
import { PlayerViewType } from './PlayerViewType';

const grid = (size: number) => (style: IconStyle) => (
  <Icon {...style} name="grid-outline" width={size} height={size} />
);

/** By the view that is shown: each announces the next one. */
const nextViews = {
  [PlayerViewType.GridSmall]: { icon: grid(29), label: platformTexts.showFullCards },
  [PlayerViewType.GridLarge]: { icon: glyph('list-outline'), label: platformTexts.showList },
  [PlayerViewType.List]: { icon: grid(22), label: platformTexts.showSmallCards },
};

/** Goes round the three ways of showing the players that were found. */
export function PlayersNavigationButton({ copilot }: { copilot?: Copilot }) {
  const { icon, label } = nextViews[useStored(storedPlayerView)];
  return <TopBarAction {...copilot} icon={icon} accessibilityLabel={label} onPress={showNextPlayerView} />;
}
