import { View } from 'react-native';

import { makeStyles, useTheme } from '../../../core/theme/ThemeContext';
import { tr } from '../../../i18n/tr';
import { Button, Icon, pc, Picture, ps, st, titleForPlatform, Touchable, xbox } from '../../../ui';

const logos = new Map(Object.entries({ ps, xbox, pc, st }));

interface Props {
  platform: string;
  disabled: boolean;
  onEdit(): void;
}

/** The logo of the user's gaming platform. A tap lets the user choose another one. */
export function PlatformSelector({ platform, disabled, onEdit }: Props) {
  const theme = useTheme();
  const styles = useStyles();
  const logo = logos.get(platform);
  const press = { disabled, onPress: onEdit };
  if (!logo) {
    return (
      <Button {...press} size="tiny" appearance="outline" style={styles.add}>
        {tr('screens.profile.addPlatform')}
      </Button>
    );
  }
  return (
    <Touchable
      {...press}
      aria-label={`${tr('screens.profile.selectPlatform')}, ${titleForPlatform(platform)}`}
      style={styles.change}
    >
      <Picture
        source={logo.imageSource}
        fit="contain"
        style={[styles.logo, platform === 'ps' && { tintColor: theme['text-basic-color'] }]}
      />
      <View style={styles.plus}>
        <Icon name="plus-outline" width={14} height={14} tintColor={theme['text-control-color']} />
      </View>
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  add: { alignSelf: 'flex-end' },
  change: { alignSelf: 'flex-end', marginRight: 17 },
  logo: { width: 50, height: 50 },
  plus: {
    position: 'absolute',
    left: 37,
    top: 30,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: theme['color-primary-default'],
  },
}));
