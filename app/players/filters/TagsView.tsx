/*
 * Shows filters as a wrapping, scrollable set of chips. It holds no state: a tap hands the filter
 * to `deleteTag`, and the chip disappears once the caller passes a shorter list.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Icon, Text, Touchable } from '../../ui';
import { filterKey, type PlayerFilterItem } from './playerFilters';

interface Props {
  /**
   * `filterKey` gives the React keys, so no two tags may have both type and id in common.
   */
  tags: readonly PlayerFilterItem[];
  deleteTag(tag: PlayerFilterItem): void;
}

/** The active filters as chips. A tap removes one. */
export function TagsView({ tags, deleteTag }: Props) {
  const styles = useStyles();
  // Without tags not even an empty scroll view is left, so the list takes no room.
  if (tags.length === 0) return null;
  // Taps persist, so a chip can be removed while the keyboard is open, without the first tap just
  // closing it.
  return (
    <ScrollView
      keyboardShouldPersistTaps="always"
      style={styles.rows}
      contentContainerStyle={styles.wrapping}
    >
      {tags.map((tag) => (
        <Touchable
          key={filterKey(tag)}
          aria-label={`${tr('common.emptyOption')} ${tag.name}`}
          onPress={() => deleteTag(tag)}
          style={styles.target}
        >
          <View style={styles.chip}>
            <Text category="c2" numberOfLines={1} style={styles.name}>
              {tag.name}
            </Text>
            <Icon name="close-outline" width={13} height={13} />
          </View>
        </Touchable>
      ))}
    </ScrollView>
  );
}

/**
 * Sets the chip's height, its round ends (half of it, 14) and the height limit of the list, which
 * therefore stay in step.
 */
const CHIP_HEIGHT = 28;

/**
 * A row is a chip plus the target's padding above and below, counted as `space(2)` in `rows`. If
 * the padding of `target` changes, that sum must change too, or the cut no longer falls in the
 * middle of the fourth row.
 */
const useStyles = makeStyles((theme) => ({
  // Half a row, to show that there are more. Without a limit they could push the players off the screen.
  rows: { flexGrow: 0, flexShrink: 0, maxHeight: 3.5 * (CHIP_HEIGHT + space(2)) },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space(2) },
  target: { padding: space(1) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    height: CHIP_HEIGHT,
    minWidth: 40,
    maxWidth: 250,
    paddingStart: space(3),
    paddingEnd: space(2),
    borderRadius: CHIP_HEIGHT / 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: theme['color-basic-default-border'],
    backgroundColor: theme['background-basic-color-3'],
  },
  name: { flexShrink: 1 },
}));
