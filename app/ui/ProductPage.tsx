import { HeaderShownContext } from '@react-navigation/elements';
import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ThemeContext } from '../core/theme/ThemeContext';
import { tr } from '../i18n/tr';
import { isReachable } from '../platform/backend/isReachable';
import { urls } from '../platform/backend/urls';
import { useUntilDone } from '../platform/backend/useUntilDone';
import { WebPage } from '../platform/views/WebPage';
import { BackButton } from './controls/BackButton';
import { TopBar } from './controls/TopBar';
import { LoadFailure } from './placeholders/Empty';
import { LoaderPlaceholder } from './placeholders/LoaderPlaceholder';

interface ProductPageProps {
  page: string;
  /** The name for screen readers. */
  title: string;
}

/** A page of the product's website, such as "terms", in the app's theme. */
export function ProductPage({ page, title }: ProductPageProps) {
  const uri = urls.page(page);
  const { currentTheme } = use(ThemeContext);
  const [reachable, setReachable] = useState<boolean>();
  const check = () => isReachable(uri).then(setReachable);
  useUntilDone(!!reachable, check);
  if (reachable === undefined) return <LoaderPlaceholder />;
  // The web view would show a page that can't be loaded as a white area, without reporting an error.
  if (!reachable) return <LoadFailure message={tr('errors.tryAgain')} onRetry={check} />;
  return <WebPage uri={uri} title={title} colorScheme={currentTheme} />;
}

/** A screen with one page. It has its own back button if the stack has no header, as in a modal. */
export function ProductPageScreen(props: ProductPageProps) {
  if (use(HeaderShownContext)) return <ProductPage {...props} />;
  return (
    <SafeAreaView style={styles.screen}>
      <TopBar left={<BackButton />} />
      <ProductPage {...props} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
