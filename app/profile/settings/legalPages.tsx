import { tr } from '../../i18n/tr';
import { ProductPageScreen } from '../../ui';

export function TermsContainer() {
  return <ProductPageScreen page="terms" title={tr('screens.profile.settings.terms')} />;
}

export function PrivacyPolicyContainer() {
  return <ProductPageScreen page="privacypolicy" title={tr('screens.profile.settings.privacy')} />;
}
