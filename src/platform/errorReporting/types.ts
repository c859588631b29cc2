export type Severity = 'debug' | 'info' | 'warning' | 'error';

export interface Breadcrumb {
  message?: string;
  category?: string;
  level?: Severity;
  type?: string;
  data?: Record<string, unknown>;
}

/** An outgoing event, in the reporting service's format. */
export interface ReportEvent {
  message?: string;
  transaction?: string;
  tags?: Record<string, unknown>;
  extra?: Record<string, unknown>;
  exception?: { values?: { value?: string; mechanism?: { handled?: boolean } }[] };
  /** In a browser, the page where the error occurred. */
  request?: object;
  contexts?: object;
  /** A trace's spans; request spans include their URL. */
  spans?: object[];
}

export interface ReportingOptions {
  /** Without a DSN, reporting isn't started and every method is a no-op. */
  dsn: string | undefined;
  /** The fraction of reports to send, from 0 to 1. */
  sampleRate: number;
  /** Called for every trace. */
  getTraceSampleRate(): number;
  maxTextLength: number;
  /** Returns the event to send, or null to drop it. */
  filterEvent<Event extends ReportEvent>(event: Event, caught: unknown): Event | null;
  /** Returns the trace to send. */
  filterTrace<Trace extends ReportEvent>(trace: Trace): Trace;
  /** Returns the breadcrumb to keep, or null to drop it; also called for automatic breadcrumbs. */
  filterBreadcrumb<Kept extends Omit<Breadcrumb, 'level'>>(breadcrumb: Kept): Kept | null;
  isRequestTraced(url: string): boolean;
}

export interface Report {
  message: string;
  severity: Severity;
  requestId?: string;
  tags?: Record<string, string | number | boolean | undefined>;
  extra?: Record<string, unknown>;
}

/** The error-reporting service. Calls made before `start` resolves are queued. */
export interface ErrorReporting {
  start(options: ReportingOptions): Promise<void>;
  setTags(tags: Record<string, string | number | boolean | undefined>): void;
  /** Sets the user for subsequent reports; null clears it. */
  setUser(user: { id?: string; [claim: string]: unknown } | null): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  /** For another user, whose reports must not hold this one's steps. */
  clearBreadcrumbs(): void;
  capture(report: Report): void;
  /** Triggers a native crash, to test reporting. */
  crash(): void;
}
