/*
 * Draws one pack or reward as a row of fixed height, with the picture on the left and the texts
 * beside it. Other screens of this folder reuse its styles, so a change to `row` or `mainButton`
 * moves them too.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { Picture, Text } from '../../ui';
import type { Goods } from './goods';

export function GoodsRow({ picture, title, description }: Goods) {
  const styles = useGoodsStyles();
  return (
    <View style={styles.row}>
      <Picture source={picture} fit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text category="h6" numberOfLines={2}>
          {title}
        </Text>
        {!!description && (
          <Text category="c2" appearance="hint" numberOfLines={3}>
            {description}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The picture takes 100 of the row's 120, which leaves about 10 above and below it.
 */
export const useGoodsStyles = makeStyles((theme) => ({
  row: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme['border-basic-color-3'],
  },
  picture: { width: 100, height: 100 },
  texts: { flex: 1, gap: space(1) },
  mainButton: { margin: space(4) },
}));
