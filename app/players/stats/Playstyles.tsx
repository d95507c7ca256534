/*
 * Shows a card's playstyles in two forms: a list with descriptions, and a compact row of icons
 * that opens the description in a dialog. Both start from `playstylesOf`, which merges the card's
 * two lists into one, and both draw their icons with `Playstyle`. The merged title is the key to
 * the description texts.
 */
import { StyleSheet, View } from 'react-native';

import type { PlayerDetails } from '../../api/generated/playerFragments';
import { playstyleIcon } from '../../cards/playstyleIcon';
import { PlaystylePlus } from '../../cards/seasons24to25/PlaystylePlus';
import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { playstyles } from '../../game/tables';
import { dialogs } from '../../platform/dialogs/dialogs';
import { ListItem, Picture, Touchable } from '../../ui';

/**
 * Limited to the fields used here, so a caller needn't have the full player details.
 */
type Player = Pick<PlayerDetails, 'playstyles' | 'playstylePlusList' | 'playerVersion'>;

interface OwnedPlaystyle {
  name: string;
  isPlus: boolean;
  /** The name, including "Plus". */
  title: string;
}

/**
 * Plus playstyles come first. The suffix keeps titles apart: the same name in both lists gives "X
 * Plus" and "X", so the React keys don't clash and each finds its own description.
 */
const playstylesOf = (player: Player): OwnedPlaystyle[] => [
  ...player.playstylePlusList.map((name) => ({ name, isPlus: true, title: `${name} Plus` })),
  ...player.playstyles.map((name) => ({ name, isPlus: false, title: name })),
];

interface IconProps {
  playstyle: OwnedPlaystyle;
  version: Player['playerVersion'];
  /**
   * The side of the icon's square; everything inside is a share of it.
   */
  size: number;
}

/** A Plus playstyle has the same badge as on the card, any other a white diamond. */
function Playstyle({ playstyle: { name, isPlus }, version, size }: IconProps) {
  const borderColor = useTheme()['border-basic-color-4'];
  // For a size of 40, `square(0.72)` is 28.8 wide. Turned by 45 degrees, its diagonal is about
  // 40.7, so the diamond just about fills the square.
  const square = (share: number) => ({ width: share * size, height: share * size });
  // The Plus badge takes its measures from a card, so it gets a notional one: an icon of 40 passes
  // a card width of 320.
  const cardWidth = 8 * size;
  return (
    <View style={[styles.centred, square(1)]}>
      {isPlus ? (
        <PlaystylePlus
          playstyles={[name]}
          cardWidth={cardWidth}
          cardHeight={cardWidth}
          tintColor={version.barColor}
          borderColor={version.textColor}
          style={square(1.04)}
        />
      ) : (
        <>
          <View style={[styles.diamond, square(0.72), { borderColor }]} />
          <Picture
            source={playstyleIcon(name).imageSource}
            fit="contain"
            tintColor="black"
            style={square(0.6)}
          />
        </>
      )}
    </View>
  );
}

/** Each playstyle of a card with its description. */
export function PlayerPlaystyles({ player }: { player: Player }) {
  // Shows the plain name but looks the description up by title, because a Plus playstyle has an
  // entry of its own.
  return (
    <View style={styles.list}>
      {playstylesOf(player).map((playstyle) => (
        <ListItem
          key={playstyle.title}
          title={playstyle.name}
          description={playstyles[playstyle.title]}
          icon={() => <Playstyle playstyle={playstyle} version={player.playerVersion} size={40} />}
        />
      ))}
    </View>
  );
}

/** Only the icons. A tap on one shows its description. */
export function PlaystyleCompare({ player }: { player: Player }) {
  // There is no visible text here, so the title, including "Plus", is the label for screen readers
  // and the heading of the dialog.
  return (
    <View style={styles.row}>
      {playstylesOf(player).map((playstyle) => (
        <Touchable
          key={playstyle.title}
          aria-label={playstyle.title}
          onPress={() => dialogs.alert(playstyle.title, playstyles[playstyle.title])}
          style={styles.button}
        >
          <Playstyle playstyle={playstyle} version={player.playerVersion} size={20} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The diamond is absolute, so the picture after it is centred on top of it. The rotation applies
 * to the diamond alone, and the picture stays upright.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  diamond: {
    position: 'absolute',
    borderWidth: 1,
    borderRadius: 3,
    backgroundColor: 'white',
    transform: [{ rotate: '45deg' }],
  },
  list: { paddingVertical: space(2) },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  button: { paddingHorizontal: 3, paddingVertical: 10 },
});
