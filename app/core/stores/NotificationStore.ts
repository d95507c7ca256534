import { makeStore } from './makeStore';

/** One-way signals between screens that don't know each other. A watcher reacts to the change of a counter. */
export class NotificationStore {
  cardEditor = 0;
  showAccountTab = 0;

  constructor() {
    makeStore(this);
  }

  hideCardEditor(): void {
    this.cardEditor += 1;
  }

  showAccounts(): void {
    this.showAccountTab += 1;
  }

  /** Else the next user's search screen would answer again. */
  accountsShown(): void {
    this.showAccountTab = 0;
  }
}
