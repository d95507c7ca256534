import { type ComponentRef, useRef } from 'react';
import { View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Text, Touchable } from '../../ui';
import { FeedListItemText_HORIZONTAL_MARGIN } from '../../ui/posts/actionBarSizes';
import { SmilesBar } from './SmilesBar';

export const addComment_HEIGHT = 34;

const quickSmiles = ['🐐', '🥇', '😂', '🔥'];

interface AddCommentProps {
  smiles?: readonly string[];
  /** `y` is the row's top edge in the window. */
  onPress: (smile: string | undefined, y: number) => void;
}

/** The row under a post or a player that opens the bar for a quick comment. */
export function AddComment({ smiles = quickSmiles, onPress }: AddCommentProps) {
  const styles = useStyles();
  const row = useRef<ComponentRef<typeof View>>(null);
  const press = (smile?: string) => row.current?.measureInWindow((_, y) => onPress(smile, y));
  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <Touchable onPress={() => press()} style={styles.hint}>
        <Text category="p2" appearance="hint" numberOfLines={1}>
          {tr('screens.comments.addComment')}
        </Text>
      </Touchable>
      <SmilesBar
        smiles={smiles}
        width={smiles.length * addComment_HEIGHT}
        onPress={(index) => press(smiles[index])}
      />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: addComment_HEIGHT,
    paddingHorizontal: FeedListItemText_HORIZONTAL_MARGIN,
    backgroundColor: theme['background-basic-color-1'],
  },
  hint: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
}));
