import { View } from 'react-native';

import type { Size } from '../../core/geometry';
import { radius, space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Picture, Text, Touchable } from '../../ui';
import { ModalPanel } from '../../ui/dialogs/ModalPanel';
import { formatIcons } from '../model/pictures';

interface PostSizePreset extends Size {
  title: string;
  icon: number;
}

const presets: PostSizePreset[] = [
  { title: 'Square', width: 1080, height: 1080, icon: formatIcons.square },
  { title: 'Portrait', width: 1080, height: 1350, icon: formatIcons.portrait },
  { title: 'Story', width: 1080, height: 1920, icon: formatIcons.story },
  { title: 'Pin', width: 1000, height: 1500, icon: formatIcons.poster },
  { title: 'Post', width: 1080, height: 1350, icon: formatIcons.portrait },
  { title: 'Post', width: 1080, height: 1920, icon: formatIcons.story },
];

interface Props {
  onTilePress(size: Size): void;
  /** Called on a tap anywhere but on a size, and on the system's back action. */
  onClose(): void;
}

/** Asks for the size of a post that has no picture to take it from. */
export function PostSizeModal({ onTilePress, onClose }: Props) {
  const styles = useStyles();
  const heading = tr('screens.newPost.selectSize');

  return (
    <ModalPanel label={heading} onClose={onClose} closesOnTap style={styles.panel}>
      <Text role="heading" category="h6" style={styles.heading}>
        {heading}
      </Text>
      <View style={styles.grid}>
        {presets.map(({ title, icon, width, height }) => (
          <Touchable
            key={`${title} ${height}`}
            style={styles.preset}
            onPress={() => onTilePress({ width, height })}
          >
            <Picture source={icon} fit="contain" style={styles.icon} />
            <Text category="s1">{title}</Text>
            <Text category="c1" appearance="hint">{`${width} x ${height}`}</Text>
          </Touchable>
        ))}
      </View>
    </ModalPanel>
  );
}

const useStyles = makeStyles((theme) => ({
  panel: {
    width: '92%',
    maxWidth: 380,
    padding: space(3),
    backgroundColor: theme['background-basic-color-2'],
  },
  heading: { marginTop: space(2), marginBottom: space(4), textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) },
  preset: {
    flexBasis: '30%',
    flexGrow: 1,
    alignItems: 'center',
    paddingVertical: space(3),
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-3'],
  },
  icon: { width: 40, height: 40, marginBottom: space(2) },
}));
