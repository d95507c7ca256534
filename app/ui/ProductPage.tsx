import { HeaderShownContext } from '@react-navigation/elements';
import { use } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';

import { makeStyles, ThemeContext } from '../core/theme/ThemeContext';
import { addresses } from '../platform/backend/addresses';
import { WebPage } from '../platform/views/WebPage';
import { BackButton } from './controls/BackButton';
import { TopBar } from './controls/TopBar';

interface ProductPageProps {
  page: string;
  /** What screen readers call it. */
  title: string;
}

/** A page of the product's web site, such as "terms", in the app's theme. */
export function ProductPage({ page, title }: ProductPageProps) {
  return <WebPage uri={addresses.page(page)} title={title} colorScheme={use(ThemeContext).currentTheme} />;
}

/** A whole screen of one page. Where its stack has no header, as in a modal, it brings its own way back. */
export function ProductPageScreen(props: ProductPageProps) {
  const styles = useStyles();
  if (use(HeaderShownContext)) return <ProductPage {...props} />;
  return (
    <SafeAreaView style={styles.screen}>
      <TopBar left={<BackButton />} />
      <ProductPage {...props} />
    </SafeAreaView>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
}));
