import type { ReactNode } from 'react';
import { unbuilt } from '#/app/unbuilt';
import type { PreferencesProps } from './types';

/** Every list of settings: grouped rows that show a value and report their use. */
export function Preferences(_props: PreferencesProps): ReactNode {
  return unbuilt('Preferences');
}
