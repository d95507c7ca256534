import { useEffect, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { windowSize } from '../../platform/device/windowSize';
import { StillDrawing } from '../../platform/drawing/StillDrawing';
import { Icon, type PictureSource, Text, Touchable } from '../../ui';
import { showPictureFailure } from '../showPictureFailure';
import { hasSettings, type PictureFilter } from './catalogue/PictureFilter';
import { FilteredPicture, writeFiltered } from './FilteredPicture';

export const THUMBNAIL_SIDE = windowSize.width / 5;

const square = { width: THUMBNAIL_SIDE, height: THUMBNAIL_SIDE };

/** Writes a small copy of the picture for all thumbnails. The last copy stays until the new one is ready. */
export function useThumbnailCopy(source: PictureSource): { path?: string; loading: boolean } {
  const [copy, setCopy] = useState<{ source: PictureSource; path?: string }>();

  useEffect(() => {
    let mounted = true;
    // Larger than a tile, since a picture that isn't square is cropped to fill it.
    const side = 1.5 * THUMBNAIL_SIDE * Math.max(2, PixelRatio.get());
    void writeFiltered(source, [], { width: side, height: side })
      .catch((failure: unknown) => void (mounted && showPictureFailure('Unable to resize image', failure)))
      .then((path) => mounted && setCopy({ source, path }));
    return () => {
      mounted = false;
    };
  }, [source]);

  return { path: copy?.path, loading: copy?.source !== source };
}

interface Props {
  filter: PictureFilter;
  copy: string | undefined;
  selected: boolean;
  /** Draws a frame around the selected filter, and around filters of the same name in other groups. */
  framed: boolean;
  onPress(): void;
}

export function FilterThumbnail({ filter, copy, selected, framed, onPress }: Props) {
  const styles = useStyles();
  return (
    <Touchable aria-label={filter.name} aria-selected={selected} style={styles.tile} onPress={onPress}>
      {!!copy && (
        <StillDrawing key={filter.name} name={`${filter.name} on ${copy}`} {...square}>
          <FilteredPicture source={copy} steps={filter.steps({})} fit="cover" {...square} />
        </StillDrawing>
      )}
      {selected && (
        <View style={[StyleSheet.absoluteFill, styles.overlay]}>
          {hasSettings(filter) && <Icon name="options-2-outline" style={styles.icon} />}
        </View>
      )}
      <View style={styles.band}>
        <Text numberOfLines={1} style={styles.name}>
          {filter.name}
        </Text>
      </View>
      <View style={[StyleSheet.absoluteFill, framed ? styles.frame : styles.gap]} />
    </Touchable>
  );
}

const BAND = 24;

// White on a dark overlay in both themes, since they lie on the user's picture.
const useStyles = makeStyles((theme) => ({
  tile: { ...square, backgroundColor: theme['background-basic-color-4'] },
  overlay: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: BAND,
    backgroundColor: '#00000066',
  },
  icon: { width: 26, height: 26, tintColor: 'white' },
  band: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: BAND,
    justifyContent: 'center',
    backgroundColor: '#000000a0',
  },
  name: { fontSize: 9, lineHeight: 12, textAlign: 'center', color: 'white' },
  frame: { borderWidth: 2, borderColor: theme['text-primary-color'] },
  gap: { borderWidth: 1, borderColor: theme['background-basic-color-2'] },
}));
