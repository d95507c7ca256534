import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { space } from '../../../core/theme/metrics';
import { makeStyles, useTheme } from '../../../core/theme/ThemeContext';
import { pictureName } from '../../../platform/pictures/pictureName';
import { type GlyphName, Icon, Picture, type PictureSource, Text, Touchable } from '../../../ui';

export const TILE_RADIUS = 10;

/** By the number of columns: how much narrower the square is than its cell. */
const margins = { 2: 10, 3: 20 };

interface Props {
  columns: keyof typeof margins;
  name: string;
  source: PictureSource;
  /** Stands in the square until the picture has loaded. */
  placeholder?: GlyphName;
  onPress(): void;
  /** Bars and buttons that lie over the square. */
  children?: ReactNode;
}

/** A picture in a square, with its name below. */
export function Tile({ columns, name, source, placeholder, onPress, children }: Props) {
  const theme = useTheme();
  const styles = useStyles();
  const side = Math.floor(useWindowDimensions().width / columns) - margins[columns];
  const square = { width: side, height: side };
  // The name of the loaded picture, since FlashList recycles the tile for other pictures.
  const [loaded, setLoaded] = useState<string | number>();

  return (
    <View role="group" aria-label={name} style={[styles.cell, { width: side }]}>
      <Touchable aria-label={name} onPress={onPress}>
        <View style={[styles.square, square]}>
          {placeholder && loaded !== pictureName(source) && (
            <Icon name={placeholder} tintColor={theme['text-disabled-color']} />
          )}
          <Picture
            source={source}
            fit="contain"
            style={styles.picture}
            onLoad={placeholder && (() => setLoaded(pictureName(source)))}
          />
        </View>
        <Text category="c1" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      {/* Beside the button, not in it: a browser allows no button within another. */}
      {children !== undefined && <View style={[overlay.bars, square]}>{children}</View>}
    </View>
  );
}

const overlay = StyleSheet.create({ bars: { position: 'absolute', top: 0, pointerEvents: 'box-none' } });

const useStyles = makeStyles((theme) => ({
  cell: { alignSelf: 'center', marginTop: space(3) },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TILE_RADIUS,
    backgroundColor: theme['background-basic-color-3'],
  },
  picture: { position: 'absolute', top: 1.5, left: 1.5, right: 1.5, bottom: 1.5, borderRadius: TILE_RADIUS },
  name: { marginTop: space(1), textAlign: 'center' },
}));
