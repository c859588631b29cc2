import type * as Sentry from '@sentry/react-native';
import type { ErrorReporting } from './types';

let client: typeof Sentry | undefined;

export const errorReporting: ErrorReporting = {
  async start(options) {
    if (!options.address) return;
    // Only builds that report anywhere pay for loading it.
    const loaded = await import('@sentry/react-native');
    loaded.init({
      dsn: options.address,
      enableAutoSessionTracking: true,
      maxValueLength: options.maxTextLength,
      sampleRate: options.sampleRate,
      tracesSampler: () => options.getTraceSampleRate(),
      beforeSend: (event, hint) => options.filterEvent(event, hint.originalException),
      beforeBreadcrumb: breadcrumb =>
        options.keepsBreadcrumb({ category: breadcrumb.category, data: breadcrumb.data })
          ? breadcrumb
          : null,
      integrations: [
        loaded.reactNativeTracingIntegration({
          shouldCreateSpanForRequest: url => options.isRequestTraced(url),
        }),
      ],
    });
    client = loaded;
  },

  setTags: tags => client?.setTags(tags),
  setUser: user => client?.setUser(user),

  setScreen(name) {
    client?.setTag('routing.route.name', name);
    client?.startIdleNavigationSpan({ name, op: 'navigation' });
  },

  addBreadcrumb: breadcrumb => client?.addBreadcrumb(breadcrumb),

  capture({ message, severity, requestId, extra }) {
    client?.withScope(scope => {
      scope.setTag('requestId', requestId);
      if (extra) scope.setExtras(extra);
      scope.setLevel(severity);
      scope.setTransactionName(message);
      client?.captureMessage(message);
    });
  },

  crash: () => client?.nativeCrash(),
};
