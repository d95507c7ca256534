import { makeObservable, observable } from 'mobx';

import { ApiClient } from '../../api/ApiClient';
import { READ_ACTIVITY, UNREAD_ACTIVITY_COUNT } from '../../api/documents/activity';
import { onResume } from '../push/onResume';

export class ActivityStore {
  /** Rises whenever the number of unread entries should be refetched. */
  countNeedsUpdate = 0;

  constructor() {
    makeObservable(this, { countNeedsUpdate: observable });
    onResume(() => (this.countNeedsUpdate += 1));
  }

  /** Marks all entries as read and refetches the bell's count. After a failure, both stay unchanged. */
  setAsRead(): void {
    ApiClient.getInstance()
      .mutate({ mutation: READ_ACTIVITY, refetchQueries: [{ query: UNREAD_ACTIVITY_COUNT }] })
      .catch((failure: unknown) => console.debug('Unable to mark the activity as read', failure));
  }
}
