import { ScrollView, View } from 'react-native';

import entry from '../../assets/icons/play/entry.png';
import heart from '../../assets/icons/play/heart.png';
import star from '../../assets/icons/play/star.png';
import timer from '../../assets/icons/play/timer.png';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import { Spinner } from '../../platform/views/Spinner';
import { Picture, Text, Touchable } from '../../ui';
import { CoinAmount } from '../KoviraCoins';

const icons = { enters: entry, live: heart, score: star, time: timer };

interface Props {
  options: readonly QuizProduct[];
  /** The item that is being bought. */
  buying?: QuizProduct;
  onPurchase(product: QuizProduct): void;
}

export function QuizStore({ options, buying, onPurchase }: Props) {
  const styles = useStyles();
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {options.map((product) => (
        <OptionButton
          key={product.id}
          product={product}
          busy={product === buying}
          onPress={() => onPurchase(product)}
        />
      ))}
    </ScrollView>
  );
}

function OptionButton({ product, busy, onPress }: { product: QuizProduct; busy: boolean; onPress(): void }) {
  const styles = useStyles();
  const theme = useTheme();
  return (
    <Touchable activeOpacity={0.7} onPress={onPress} style={styles.row}>
      <Picture source={icons[product.type]} style={styles.icon} />
      <View style={styles.texts}>
        <Text category="s1">{product.title}</Text>
        <Text category="c1" appearance="hint">
          {product.description}
        </Text>
      </View>
      <View style={styles.price}>
        <CoinAmount coins={product.points} style={busy && styles.unseen} />
        {busy && <Spinner color={theme['text-primary-color']} style={styles.spinner} />}
      </View>
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  list: { padding: space(4), gap: space(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    padding: space(3),
    borderRadius: 8,
    borderWidth: 1,
    borderColor: theme['border-basic-color-4'],
    backgroundColor: theme['background-basic-color-2'],
  },
  icon: { width: 40, height: 40 },
  texts: { flex: 1, gap: 2 },
  price: { alignItems: 'center', justifyContent: 'center' },
  unseen: { opacity: 0 },
  spinner: { position: 'absolute' },
}));
