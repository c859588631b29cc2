import type { ComponentType } from 'react';
import { unbuilt } from '#/app/unbuilt';

export interface SelectionOption {
  label: string;
  value: string;
  description?: string;
}

/** Shows a sheet and settles with what the user answered; rejects when the sheet is discarded. */
export function promisifyActionSheet<Answer>(
  // biome-ignore lint/suspicious/noExplicitAny: each sheet declares its own inputs.
  _component: ComponentType<any>,
  _props: Record<string, unknown>,
): Promise<Answer> {
  return unbuilt('promisifyActionSheet');
}

/** Asks for one of several options in a sheet. */
export function askForSelection(_request: {
  title: string;
  options: SelectionOption[];
  value?: string;
  actionButtonText?: string;
  enableSearchBar?: boolean;
}): Promise<SelectionOption> {
  return unbuilt('askForSelection');
}
