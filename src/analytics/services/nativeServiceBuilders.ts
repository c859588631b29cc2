/*
 * Lists the builders for the native SDKs, which buildServices places between Sentry and Mixpanel.
 * Adjust, AppsFlyer and Facebook are wanted only with consent, while Firebase and mParticle depend
 * on feature flags alone and are told of consent after they are built.
 */
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AnalyticsServiceName, type ServiceBuilder } from '../types';
import { AdjustAnalyticsService } from './AdjustAnalyticsService';
import { AppsFlyerAnalyticsService } from './AppsFlyerAnalyticsService';
import { FacebookAnalyticsService } from './FacebookAnalyticsService';
import { FirebaseAnalyticsService } from './FirebaseAnalyticsService';
import { MParticleAnalyticsService } from './MParticleAnalyticsService';

/** The services whose SDKs exist only on phones. */
export const nativeServiceBuilders: ServiceBuilder[] = [
  {
    serviceName: AnalyticsServiceName.FIREBASE,
    // Steps aside when mParticle's Firebase kit is on, since MParticleAnalyticsService then
    // switches Firebase's collection on and off.
    isWanted: () =>
      SupportedFeatures.static.enableFirebase && !SupportedFeatures.dynamic.enableMParticleFirebase,
    build: () => new FirebaseAnalyticsService(),
  },
  {
    serviceName: AnalyticsServiceName.MPARTICLE,
    // Wanted without consent too, so that the SDK can be told to opt out.
    isWanted: () => SupportedFeatures.dynamic.enableMParticle,
    build: () => new MParticleAnalyticsService(),
  },
  {
    serviceName: AnalyticsServiceName.ADJUST,
    isWanted: isTrackingAllowed => isTrackingAllowed && SupportedFeatures.dynamic.enableAdjust,
    build: () => new AdjustAnalyticsService(),
  },
  {
    serviceName: AnalyticsServiceName.APPSFLYER,
    isWanted: isTrackingAllowed => isTrackingAllowed && SupportedFeatures.dynamic.enableAppsFlyer,
    build: () => new AppsFlyerAnalyticsService(),
  },
  {
    serviceName: AnalyticsServiceName.FACEBOOK,
    isWanted: isTrackingAllowed =>
      isTrackingAllowed && SupportedFeatures.static.enableFacebookAnalytics,
    build: () => new FacebookAnalyticsService(),
  },
];
