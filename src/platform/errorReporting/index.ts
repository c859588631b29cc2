import type * as Sentry from '@sentry/react-native';
import { navigation } from '#/platform/navigation';
import type { ErrorReporting } from './types';

let client: typeof Sentry | undefined;

export const errorReporting: ErrorReporting = {
  async start(options) {
    if (!options.address) return;
    // Loaded lazily, so only builds with error reporting pay for it.
    const loaded = await import('@sentry/react-native');
    loaded.init({
      dsn: options.address,
      enableAutoSessionTracking: true,
      maxValueLength: options.maxTextLength,
      sampleRate: options.sampleRate,
      tracesSampler: () => options.getTraceSampleRate(),
      beforeSend: (event, hint) => options.filterEvent(event, hint.originalException),
      beforeSendTransaction: trace => options.filterTrace(trace),
      beforeBreadcrumb: breadcrumb => options.filterBreadcrumb(breadcrumb),
      integrations: [
        loaded.reactNativeTracingIntegration({
          shouldCreateSpanForRequest: url => options.isRequestTraced(url),
        }),
      ],
    });
    client = loaded;
    navigation.onComponentDidAppear(({ componentName }) => {
      loaded.setTag('routing.route.name', componentName);
      loaded.startIdleNavigationSpan({ name: componentName, op: 'navigation' });
    });
  },

  setTags: tags => client?.setTags(tags),
  setUser: user => client?.setUser(user),

  addBreadcrumb: breadcrumb => client?.addBreadcrumb(breadcrumb),

  capture({ message, severity, requestId, extra, tags }) {
    client?.withScope(scope => {
      scope.setTag('requestId', requestId);
      if (tags) scope.setTags(tags);
      if (extra) scope.setExtras(extra);
      scope.setLevel(severity);
      scope.setTransactionName(message);
      client?.captureMessage(message);
    });
  },

  crash: () => client?.nativeCrash(),
};
