import { LiveRecords } from '../platform/backend/records';

/** The connection to the live records. Each account gets a new one. */
export class FB {
  private static databaseInstance: LiveRecords | undefined;

  static db(): LiveRecords {
    return (FB.databaseInstance ??= new LiveRecords());
  }

  static reset(): void {
    FB.databaseInstance?.close();
    FB.databaseInstance = undefined;
  }
}
