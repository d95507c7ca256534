import { rootStore } from '../rootStore';
import { navigate, type Navigation } from './navigate';
import { DomainNavigatorNodes } from './routes';

/** Shows the accounts in the search tab, even if another screen is open there. */
export function findPeople(navigation: Navigation): void {
  rootStore.notificationStore.showAccounts();
  navigate(navigation, DomainNavigatorNodes.Search, { screen: 'searchRoot', pop: true });
}
