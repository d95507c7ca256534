import { makeStore } from './makeStore';

/** Signals between screens that don't know each other. A screen reacts when a counter rises. */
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

  /** Resets the signal, or the next user's search screen would react to it too. */
  accountsShown(): void {
    this.showAccountTab = 0;
  }
}
