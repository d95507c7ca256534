import { sendTelemetry } from './telemetry';

export type EventParameters = Readonly<Record<string, string | number | boolean | undefined>>;

let userId: string | undefined;
let advertiserTracking: string | undefined;
const userProperties: Record<string, string> = {};

export const analyticsService = {
  logEvent: (name: string, parameters?: EventParameters): Promise<void> =>
    sendTelemetry(process.env.EXPO_PUBLIC_ANALYTICS_URL, 'event', {
      name,
      parameters,
      userId,
      userProperties,
    }),

  /** Logs an event that the operator passes on to the ads network. It contains no user. */
  logAppEvent: (name: string): Promise<void> =>
    sendTelemetry(process.env.EXPO_PUBLIC_ANALYTICS_URL, 'appEvent', { name, advertiserTracking }),

  /** Whether the user allows tracking across apps, as the ads network reports it. */
  async setAdvertiserTracking(status: string): Promise<void> {
    advertiserTracking = status;
  },

  async setUserId(id: string): Promise<void> {
    userId = id;
  },

  async setUserProperty(name: string, value: string): Promise<void> {
    userProperties[name] = value;
  },
};
