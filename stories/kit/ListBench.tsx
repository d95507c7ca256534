/*
 * Supplies BenchList with 5000 rows that need no request. The data is just the row numbers, and
 * renderRow works out title, cover, coins, likes and comments from the number, so a given row
 * looks the same in each run.
 */
import { StyleSheet, View } from 'react-native';

import * as images from '../../app/core/media/images';
import { radius, space } from '../../app/core/theme/metrics';
import { CoinsIcon, CommentsButton, LikeButton, Picture, PSIcon, Text } from '../../app/ui';
import { BenchList } from '../BenchList';

/**
 * Rows take these in turn by remainder: row 0 gets the first, row 4 the second, row 5 the third.
 */
const covers = [images.screenTitleBackground, images.oldScreenTitleBackground, images.pitchPerspective];
const numbers = Array.from({ length: 5000 }, (_, index) => index);
const small = { width: 16, height: 16 };

/**
 * Row 10 shows 13750 coins, is liked because 10 divides by 5, and counts 10 likes and 10 comments.
 * The coins wrap at 900000: row 654 shows 899250 and row 655 shows 625.
 */
function renderRow(number: number) {
  return (
    <View style={styles.row}>
      <Picture source={covers[number % covers.length]?.imageSource} style={styles.cover} />
      <View style={styles.texts}>
        <Text category="s1">{`Squad ${number}`}</Text>
        <View style={styles.facts}>
          {PSIcon({ ...small, tintColor: '#A48FFF' })}
          {CoinsIcon(small)}
          <Text category="p2" appearance="hint">
            {(number * 1375) % 900_000}
          </Text>
        </View>
      </View>
      <LikeButton likes={number % 5 === 0} count={number % 97} playerTiny />
      <CommentsButton count={number % 13} playerTiny />
      <Picture source={images.avatarPlaceholderThumb.imageSource} style={styles.avatar} />
    </View>
  );
}

/** For `npm run bench:lists`: plain rows, as the baseline for the other lists. */
export function PagingListBench() {
  return <BenchList rows={numbers} renderRow={renderRow} />;
}

/**
 * The row height is fixed, and the 72-high cover fits in it with 16 to spare.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), height: 88, paddingHorizontal: space(4) },
  cover: { width: 56, height: 72, borderRadius: radius.small },
  texts: { flex: 1, gap: space(1) },
  facts: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  avatar: { width: 32, height: 32, borderRadius: 16 },
});
