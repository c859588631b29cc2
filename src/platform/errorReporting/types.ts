export type Severity = 'debug' | 'info' | 'warning' | 'error';

export interface Breadcrumb {
  message?: string;
  category?: string;
  level?: Severity;
  type?: string;
  data?: Record<string, unknown>;
}

/** A report on its way out, in the form of the service. */
export interface ReportEvent {
  message?: string;
  transaction?: string;
  tags?: Record<string, unknown>;
  extra?: Record<string, unknown>;
  exception?: { values?: { value?: string; mechanism?: { handled?: boolean } }[] };
  /** In a browser, the page on which it happened. */
  request?: object;
  contexts?: object;
  /** The steps of a trace, each request among them with its address. */
  spans?: object[];
}

export interface ReportingOptions {
  /** Without an address nothing is started, and nothing below does anything. */
  address: string | undefined;
  /** The share of reports that are sent, from 0 to 1. */
  sampleRate: number;
  /** Asked for every trace. */
  getTraceSampleRate(): number;
  maxTextLength: number;
  /** Gives the event as it is to be sent, or null to drop it. */
  filterEvent<Event extends ReportEvent>(event: Event, caught: unknown): Event | null;
  /** Gives the trace as it is to be sent. */
  filterTrace<Trace extends ReportEvent>(trace: Trace): Trace;
  /** Gives the breadcrumb as it is to be kept, or null to drop it; asked for automatic ones, too. */
  filterBreadcrumb<Kept extends Omit<Breadcrumb, 'level'>>(breadcrumb: Kept): Kept | null;
  isRequestTraced(url: string): boolean;
}

export interface Report {
  message: string;
  severity: Severity;
  requestId?: string;
  extra?: Record<string, unknown>;
}

/** The error-reporting service. Whatever comes before `start` has ended is dropped. */
export interface ErrorReporting {
  start(options: ReportingOptions): Promise<void>;
  setTags(tags: Record<string, string | number | boolean | undefined>): void;
  /** Says whose reports the later ones are; null for nobody's. */
  setUser(user: { id?: string; [claim: string]: unknown } | null): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  capture(report: Report): void;
  /** Ends the process as a fault in native code would, to see it reported. */
  crash(): void;
}
