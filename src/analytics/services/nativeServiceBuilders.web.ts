/*
 * Replaces the native list in web builds with an empty one.
 */
import type { ServiceBuilder } from '../types';

export const nativeServiceBuilders: ServiceBuilder[] = [];
