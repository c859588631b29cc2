import type { AnalyticsEvent } from './analytics/analyticsRoutes';
import type { LiveFights } from './athletes/LiveFights';
import type { Catalogue } from './content/Catalogue';
import type { DownloadGrants } from './downloads/DownloadGrants';
import type { Engagement } from './engagement/Engagement';
import type { Faults } from './faults/Faults';
import type { RequestLog } from './http/RequestLog';
import type { Broker } from './live/Broker';
import type { LiveEvents } from './live/LiveEvents';
import type { Tickets } from './playback/Tickets';
import type { RealmSettings } from './realms/RealmSettings';
import type { RealmId } from './realms/realmIds';
import type { ErrorReports } from './reports/ErrorReports';
import type { Accounts } from './session/Accounts';

/** State of one mock server instance. Tests and the control routes manipulate it directly. */
export interface Backend {
  now: () => number;
  accounts: Accounts;
  /** The latest events that the analytics clients sent. */
  analytics: AnalyticsEvent[];
  downloads: DownloadGrants;
  engagement: Engagement;
  events: LiveEvents;
  faults: Faults;
  fights: LiveFights;
  live: Broker;
  reports: ErrorReports;
  requests: RequestLog;
  settings: RealmSettings;
  /** Access tickets for the streams. */
  tickets: Tickets;
  getCatalogue(realm: RealmId): Catalogue;
}
