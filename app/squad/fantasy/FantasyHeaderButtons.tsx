import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Badge, CoinsBoost, glyph, PackIcon, TopBarAction } from '../../ui';
import { TouredAction } from '../screen/SquadActions';

interface Props {
  packsCount: number;
  boostsCount: number;
  onPack(): void;
  onBoosts(): void;
}

export function FantasyHeaderButtons({ packsCount, boostsCount, onPack, onBoosts }: Props) {
  return (
    <>
      <TouredAction
        step="PacksButton"
        icon={PackIcon}
        tintColor={useTheme()['text-primary-color']}
        accessibilityLabel={`${tr('fantasySquad.packs')}, ${packsCount}`}
        onPress={onPack}
      >
        <Badge size={16} offset={-7} title={packsCount} />
      </TouredAction>
      <TopBarAction
        icon={({ width, height }) => CoinsBoost({ width, height })}
        accessibilityLabel={`${tr('fantasySquad.boostersCount')}, ${boostsCount}`}
        onPress={onBoosts}
      >
        <Badge size={16} offset={-7} title={boostsCount} />
      </TopBarAction>
    </>
  );
}

const verdicts = {
  reset: { icon: glyph('close-outline'), color: 'text-danger-color', label: tr('fantasySquad.reset') },
  save: {
    icon: glyph('checkmark-outline'),
    color: 'text-success-color',
    label: tr('screens.contentCreator.save'),
  },
} as const;

/** Drops or saves a fantasy squad's unsaved changes. */
export function HeaderButton({ kind, onPress }: { kind: keyof typeof verdicts; onPress(): void }) {
  const { icon, color, label } = verdicts[kind];
  return (
    <TopBarAction icon={icon} tintColor={useTheme()[color]} accessibilityLabel={label} onPress={onPress} />
  );
}
