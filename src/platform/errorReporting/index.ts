import type * as Sentry from '@sentry/react-native';
import { navigation } from '#/platform/navigation';
import type { ErrorReporting, ReportingOptions, Severity } from './types';
import { waitToLoad, watchUncaughtErrors } from './waitToLoad';

type Call = (sdk: typeof Sentry) => void;

const MAX_PENDING_CALLS = 500;

const CONSOLE_METHODS = {
  debug: 'debug',
  info: 'info',
  warning: 'warn',
  error: 'error',
} as const satisfies Record<Severity, keyof Console>;

let client: typeof Sentry | undefined;
/** Calls made before the SDK has started. Undefined once it has, or if it never will. */
let pendingCalls: Call[] | undefined = [];

function withClient(call: Call): void {
  if (client) call(client);
  else if (pendingCalls && pendingCalls.push(call) > MAX_PENDING_CALLS) pendingCalls.shift();
}

async function loadClient(options: ReportingOptions): Promise<typeof Sentry> {
  await waitToLoad();
  // Loaded lazily, so only builds with error reporting pay for it.
  const sdk = await import('@sentry/react-native');
  sdk.init({
    dsn: options.dsn,
    enableAutoSessionTracking: true,
    maxValueLength: options.maxTextLength,
    sampleRate: options.sampleRate,
    // The SDK would otherwise add trace headers to every request of a phone, whatever its host.
    tracePropagationTargets: [],
    // An iPhone's native SDK would record every request again, without `filterBreadcrumb`.
    enableNetworkBreadcrumbs: false,
    tracesSampler: () => options.getTraceSampleRate(),
    beforeSend: (event, hint) => options.filterEvent(event, hint.originalException),
    beforeSendTransaction: trace => options.filterTrace(trace),
    beforeBreadcrumb: breadcrumb => options.filterBreadcrumb(breadcrumb),
    integrations: [
      sdk.reactNativeTracingIntegration({
        shouldCreateSpanForRequest: url => options.isRequestTraced(url),
      }),
    ],
  });
  return sdk;
}

export const errorReporting: ErrorReporting = {
  async start(options) {
    if (!options.dsn) {
      pendingCalls = undefined;
      return;
    }
    const stopWatching = watchUncaughtErrors(error =>
      withClient(sdk =>
        sdk.captureException(error, { mechanism: { type: 'onerror', handled: false } }),
      ),
    );
    navigation.onComponentDidAppear(({ componentName, isInTopBar }) => {
      if (isInTopBar) return;
      withClient(sdk => sdk.setTag('routing.route.name', componentName));
      client?.startIdleNavigationSpan({ name: componentName, op: 'navigation' });
    });
    try {
      client = await loadClient(options);
      for (const call of pendingCalls ?? []) call(client);
    } finally {
      stopWatching();
      pendingCalls = undefined;
    }
  },

  setTags: tags => withClient(sdk => sdk.setTags(tags)),
  setUser: user => withClient(sdk => sdk.setUser(user)),

  addBreadcrumb(breadcrumb) {
    const timestamp = Date.now() / 1000;
    withClient(sdk => sdk.addBreadcrumb({ timestamp, ...breadcrumb }));
  },

  clearBreadcrumbs: () => withClient(sdk => sdk.getIsolationScope().clearBreadcrumbs()),

  capture({ message, severity, requestId, extra, tags }) {
    if (__DEV__) console[CONSOLE_METHODS[severity]](message, extra?.['stack'] ?? extra ?? '');
    withClient(sdk =>
      sdk.withScope(scope => {
        scope.setTag('requestId', requestId);
        if (tags) scope.setTags(tags);
        if (extra) scope.setExtras(extra);
        scope.setLevel(severity);
        scope.setTransactionName(message);
        sdk.captureMessage(message);
      }),
    );
  },

  crash: () => client?.nativeCrash(),
};
