import type { ReactNode } from 'react';
import type { ContentId, WatchlistEntry } from '#/content/types';
import type { ButtonType } from '#/uikit/buttons/ButtonType';
import type { CMSAction, ElementProps, Token } from '#/uikit/elements/types';

export type ButtonAction = CMSAction<{
  id?: ContentId;
  title?: string;
  /** The content type. */
  type?: string;
  accessLevel?: string;
  favourite?: boolean;
  watchlists?: Partial<WatchlistEntry>[];
}>;

export type ComposedButtonProps = ElementProps<{
  action?: ButtonAction;
  label?: string;
  /** Shown if the label has no translation. */
  text?: string;
  type?: ButtonType;
  tokens?: Token[];
  icon?: ReactNode;
  isSelected?: boolean;
  testID?: string;
}>;
