/*
 * Hands out the dynamic module only while its feature flag is on, and undefined otherwise.
 */
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DynamicModules } from '../DynamicModules';

export const getBatchdotcomModule = () =>
  SupportedFeatures.dynamic.enableBatchdotcom ? DynamicModules.batchdotcom() : undefined;
