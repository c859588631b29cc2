import type { ReactNode } from 'react';
import { unbuilt } from '#/app/unbuilt';

/** The account's profiles in a row, to switch between them. */
export function UserProfileSelectorList(_props: { componentId: string }): ReactNode {
  return unbuilt('UserProfileSelectorList');
}
