import type { AccessibilityActionInfo } from 'react-native';
import { isAndroid } from '#/base/deviceType';

/**
 * Actions that Android has its own name and gesture for. iPhones send theirs without being asked, and
 * would list these a second time, untranslated.
 */
export const getSystemActions = (...names: string[]): AccessibilityActionInfo[] | undefined =>
  isAndroid ? names.map(name => ({ name })) : undefined;
