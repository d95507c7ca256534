import { use } from 'react';

import { ThemeContext } from '../core/theme/ThemeContext';
import { addresses } from '../platform/backend/addresses';
import { WebPage } from '../platform/views/WebPage';

/** A page of the product's web site, such as "terms", in the app's theme. */
export function ProductPage({ page, title }: { page: string; title: string }) {
  return <WebPage uri={addresses.page(page)} title={title} colorScheme={use(ThemeContext).currentTheme} />;
}
