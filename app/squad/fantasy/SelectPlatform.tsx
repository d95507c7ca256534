/*
 * Lets the user choose the market of a new fantasy squad and opens the squad screen with that
 * choice. Each entry of the market table becomes one touchable row with the logos of its
 * platforms. What is passed on is the key of the market, 'ps' or 'pc', and not the logo's name, so
 * a tap on the XBOX logo gives 'ps'.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/feature';
import { navigate } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { pc, Picture, ps, st, Text, Touchable, xbox } from '../../ui';

/** All consoles share one market. */
const markets = { ps: { PS: ps, XBOX: xbox, STADIA: st }, pc: { PC: pc } };

export function SelectPlatformContainer({ navigation }: ScreenProps<'selectMarketPlatform'>) {
  const styles = useStyles();
  // Three logos, the most that a market has, must fit side by side. On a window 390 wide each is
  // 390 / 3 - 20 = 110, which leaves 60 for the gaps.
  const side = useWindowDimensions().width / 3 - 20;
  return (
    <View>
      <Text appearance="hint" style={styles.hint}>
        {tr('fantasySquad.choosePlatform')}
      </Text>
      {Object.entries(markets).map(([platform, logos]) => (
        <Touchable
          key={platform}
          onPress={() => navigate(navigation, SquadNavigatorNodes.FantasySquad, { platform })}
          style={styles.market}
        >
          {Object.entries(logos).map(([name, { imageSource }]) => (
            <View key={name} style={styles.platform}>
              <Picture source={imageSource} fit="contain" style={{ width: side, height: side }} />
              <Text category="s2">{name}</Text>
            </View>
          ))}
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The negative top margin pulls each market up by the width of its border, so the bottom line of
 * one and the top line of the next coincide instead of doubling.
 */
const useStyles = makeStyles((theme) => ({
  hint: { textAlign: 'center', padding: space(6) },
  market: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: space(5),
    marginTop: -StyleSheet.hairlineWidth,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: theme['border-basic-color-3'],
  },
  platform: { alignItems: 'center', gap: space(2) },
}));
