import { rootStore } from '../rootStore';
import { navigate, type Navigation } from './navigate';

/** Shows the accounts of the search tab, also when another screen was left open there. */
export function findPeople(navigation: Navigation): void {
  rootStore.notificationStore.showAccounts();
  navigate(navigation, 'searchDomain', { screen: 'searchRoot', pop: true });
}
