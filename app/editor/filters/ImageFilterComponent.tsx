/*
 * Lays out the filter screen: a preview, a row of thumbnails for one group, and a tab per group.
 * The picture and the selected filter are read from the session's `look`, while the shown group
 * and the open settings panel are state of this component. A tap on a thumbnail either selects its
 * filter in the session or toggles the panel.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { FlashList } from '../../platform/scrolling/FlashList';
import { Text, Touchable } from '../../ui';
import { type FilterGroup, hasSettings, type PictureFilter } from './catalogue/PictureFilter';
import { FilterPreview } from './FilterPreview';
import type { FilterSession } from './FilterSession';
import { FilterThumbnail, THUMBNAIL_SIDE, useThumbnailCopy } from './FilterThumbnail';

interface Props {
  session: FilterSession;
  filterGroups: FilterGroup[];
}

export const ImageFilterComponent = observer(function ImageFilterComponent({ session, filterGroups }: Props) {
  const styles = useStyles();
  const { source, filter: selected } = session.look;
  // The tabs find the shown group by identity, so the caller must pass the same group objects on
  // every render, and at least one of them.
  const [group, setGroup] = useState(filterGroups[0]!);
  const [panelOpen, setPanelOpen] = useState(false);
  const [shownSource, setShownSource] = useState(source);
  const copy = useThumbnailCopy(source);

  // React renders again at once when state is set during a render, so a new picture doesn't appear
  // with the old panel open. Storing the source ends the repetition.
  if (source !== shownSource) {
    setShownSource(source);
    setPanelOpen(false);
  }

  function onFilterPress(filter: PictureFilter) {
    // For a filter with settings, the first tap selects it, the second opens the panel and the
    // third closes it. Filters are compared as objects, so a filter of the same name in another
    // group counts as a different one.
    setPanelOpen(filter === selected && hasSettings(filter) && !panelOpen);
    if (filter !== selected) session.select(filter);
  }

  return (
    <View style={[styles.screen, { paddingBottom: useSafeAreaInsets().bottom }]}>
      <FilterPreview session={session} loading={copy.loading} showSettings={panelOpen} />
      <View style={styles.thumbnails}>
        <FlashList
          key={group.name}
          horizontal
          showsHorizontalScrollIndicator={false}
          data={group.filters}
          keyExtractor={({ name }) => name}
          renderItem={({ item }) => (
            <FilterThumbnail
              filter={item}
              copy={copy.path}
              selected={item === selected}
              framed={item.name === selected.name}
              onPress={() => onFilterPress(item)}
            />
          )}
        />
      </View>
      <View role="tablist" style={styles.tabs}>
        {filterGroups.map((each) => (
          <Touchable
            key={each.name}
            role="tab"
            aria-selected={each === group}
            style={styles.tab}
            onPress={() => {
              // Only the row of thumbnails changes. The session keeps its selected filter, even if
              // the new group doesn't contain it.
              setGroup(each);
              setPanelOpen(false);
            }}
          >
            <Text category="s2" numberOfLines={1} style={each === group && styles.shownTab}>
              {each.name.toUpperCase()}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1 },
  thumbnails: { height: THUMBNAIL_SIDE },
  tabs: { flexDirection: 'row' },
  tab: { flexGrow: 1, height: TOUCH_TARGET + 8, alignItems: 'center', justifyContent: 'center' },
  shownTab: { color: theme['text-primary-color'] },
}));
