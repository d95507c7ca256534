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
  /** What screen readers call it. */
  title: string;
}

/** A page of the product's web site, such as "terms", in the app's theme. */
export function ProductPage({ page, title }: ProductPageProps) {
  const uri = urls.page(page);
  const { currentTheme } = use(ThemeContext);
  const [answers, setAnswers] = useState<boolean>();
  const ask = () => isReachable(uri).then(setAnswers);
  useUntilDone(!!answers, ask);
  if (answers === undefined) return <LoaderPlaceholder />;
  // A page that can't be had would be a white area, of which the web view tells nobody.
  if (!answers) return <LoadFailure message={tr('errors.tryAgain')} onRetry={ask} />;
  return <WebPage uri={uri} title={title} colorScheme={currentTheme} />;
}

/** A whole screen of one page. Where its stack has no header, as in a modal, it brings its own way back. */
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
