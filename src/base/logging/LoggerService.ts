import { errorReporting } from '#/platform/errorReporting';
import type { Breadcrumb, ReportEvent, Severity } from '#/platform/errorReporting/types';
import { keyValueStore } from '#/platform/keyValueStore';
import { reachability } from '#/platform/reachability';
import { buildConfig } from '../buildConfig';
import { DeviceInfo } from '../DeviceInfo';
import { isAmazon, isGalaxy, isIos, isTablet } from '../deviceType';
import { getEnvironment, isE2E } from '../environment';
import { lateImports } from '../lateImports';
import { StorageKeys } from '../StorageKeys';
import { completeReport, filterBreadcrumb, isSpamReport, withoutSecrets } from './filterReport';
import { getSentryMessage } from './getSentryMessage';
import { hideSecrets } from './hideSecrets';
import { mapErrorProperties } from './mapErrorProperties';
import { DEFAULT_SENTRY_CONFIG, UNTRACED_URLS } from './reportingConfig';
import { sanitizeObject } from './sanitizeObject';
import { getTokenTags, type TaggedTokens, type Tags } from './tokenTags';

export const LoggerMessageLevels = {
  DEBUG: 'DEBUG',
  INFO: 'INFO',
  WARN: 'WARN',
  ERROR: 'ERROR',
} as const;
export type LoggerMessageLevels = (typeof LoggerMessageLevels)[keyof typeof LoggerMessageLevels];

const SEVERITIES: Record<LoggerMessageLevels, Severity> = {
  DEBUG: 'debug',
  INFO: 'info',
  WARN: 'warning',
  ERROR: 'error',
};

export interface LogRequest {
  level?: LoggerMessageLevels;
  /** The reporting class and step, separated by colons. */
  message?: string;
  requestId?: string;
  payload?: unknown;
  /** Tags for this report only. */
  tags?: Tags;
}

const TEXT_LIMIT = 5000;

/** Falls back to default reporting if the tester's settings can't be read. */
const readTesterSetting = (key: string) => keyValueStore.get(key).catch(() => null);

class LoggerServiceClass {
  private isQaMode = false;
  private enhancedLoggingUntil = 0;
  private realmTraceRate: number | undefined;

  /** Starts error reporting. Anything logged before it resolves is sent then. Never rejects. */
  async init(): Promise<void> {
    if (isE2E()) return;
    this.setTags(this.getBuildTags());
    this.isQaMode = Boolean(await readTesterSetting(StorageKeys.ENABLE_QA));
    this.enhancedLoggingUntil = Number(
      await readTesterSetting(StorageKeys.ENHANCED_LOGGING_TIMESTAMP),
    );
    try {
      await errorReporting.start({
        dsn: buildConfig.SENTRY_DSN ?? DEFAULT_SENTRY_CONFIG.dsn,
        sampleRate: this.isEverythingReported() ? 1 : 0.1,
        getTraceSampleRate: () => this.getTraceSampleRate(),
        maxTextLength: TEXT_LIMIT,
        filterEvent: (event, caught) => this.filterEvent(event, caught),
        filterTrace: withoutSecrets,
        filterBreadcrumb,
        isRequestTraced: url => !UNTRACED_URLS.some(untraced => url.includes(untraced)),
      });
    } catch {
      // Error reporting itself failed, so there is nowhere to report this.
    }
  }

  /** Adds the device tags. Call it once the device info has loaded. */
  async setAsyncTags(): Promise<void> {
    const network = await reachability.fetch();
    this.setTags({
      deviceMemory: `${Math.round((DeviceInfo.memory ?? 0) / 1024 ** 3)} GB`,
      connectionType: network.type,
      effectiveConnectionType: network.cellularGeneration,
      'norv.version': DeviceInfo.codeVersion,
    });
  }

  async logMessage(request: LogRequest): Promise<void> {
    this.log({ level: LoggerMessageLevels.INFO, ...request });
  }

  logError(request: LogRequest): void {
    this.log({ level: LoggerMessageLevels.ERROR, ...request });
  }

  log({ level = LoggerMessageLevels.INFO, message, requestId, payload, tags }: LogRequest): void {
    const extra = mapErrorProperties(payload);
    const ownRequestId = extra?.['requestId'];
    errorReporting.capture({
      message: hideSecrets(getSentryMessage(message, extra) ?? ''),
      severity: SEVERITIES[level],
      requestId: typeof ownRequestId === 'string' ? ownRequestId : requestId,
      extra: hideSecrets(extra),
      ...(tags && { tags }),
    });
  }

  addBreadcrumb(breadcrumb: Breadcrumb): void {
    const { data } = breadcrumb;
    errorReporting.addBreadcrumb({
      ...breadcrumb,
      ...(data ? { data: sanitizeObject(mapErrorProperties(data)) } : {}),
    });
  }

  setTags(tags: Tags): void {
    errorReporting.setTags(tags);
  }

  setTokenTags(tokens: TaggedTokens): void {
    try {
      this.setTags(getTokenTags(tokens));
    } catch {
      this.addBreadcrumb({
        category: 'auth',
        level: 'error',
        message: 'Failed to set token tags',
      });
    }
  }

  getGDPRCompliantTokenTags(tokens: TaggedTokens): Tags {
    return getTokenTags(tokens);
  }

  getDeviceType(): string {
    if (isIos) return isTablet ? 'iPad' : 'iPhone';
    if (isAmazon) return 'Fire_tablet';
    return `${isGalaxy ? 'Galaxy' : 'Android'}_${isTablet ? 'tablet' : 'phone'}`;
  }

  private isEverythingReported(): boolean {
    return this.isQaMode || this.enhancedLoggingUntil > Date.now();
  }

  private getBuildTags(): Tags {
    const { NORV_CODE_VERSION, NORV_BUILD_NUMBER, NORV_OTA_PARENT_CODE_VERSION } = buildConfig;
    return {
      device_type: this.getDeviceType(),
      'norv.e2e': isE2E(),
      'norv.otaRelease': NORV_OTA_PARENT_CODE_VERSION
        ? `${NORV_CODE_VERSION} (${NORV_BUILD_NUMBER})`
        : undefined,
      'norv.playerVersion': buildConfig.NORV_PLAYER_VERSION,
      'norv.version': DeviceInfo.codeVersion,
      env: getEnvironment(),
      realm: buildConfig.NORV_REALM,
    };
  }

  private getTraceSampleRate(): number {
    if (this.isEverythingReported()) return 1;
    this.realmTraceRate ??= this.readRealmTraceRate();
    return this.realmTraceRate ?? DEFAULT_SENTRY_CONFIG.tracesSampleRate;
  }

  private readRealmTraceRate(): number | undefined {
    try {
      return Number(lateImports.getRealmData()?.settings.sentrySamplingRate) || undefined;
    } catch {
      // The realm hasn't loaded yet; the next trace tries again.
      return undefined;
    }
  }

  private filterEvent<Event extends ReportEvent>(event: Event, caught: unknown): Event | null {
    const report = withoutSecrets(completeReport(event, caught));
    if (!isSpamReport(report)) return report;
    const response = report.extra?.['response'] as { url?: string } | undefined;
    this.addBreadcrumb({
      category: 'spam',
      message: `SpamEvent: ${report.message}`,
      data: { url: response?.url },
    });
    return null;
  }
}

/** The app's single entry point for logging and error reporting. */
export const LoggerService = new LoggerServiceClass();
