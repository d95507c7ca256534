import { rootStore } from '../rootStore';
import { navigate, type Navigation } from './navigate';

/** Shows the accounts in the search tab, even if another screen is open there. */
export function findPeople(navigation: Navigation): void {
  rootStore.notificationStore.showAccounts();
  navigate(navigation, 'searchDomain', { screen: 'searchRoot', pop: true });
}
