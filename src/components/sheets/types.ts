import type { ComponentType, Ref } from 'react';
import type { ViewInstance } from 'react-native';
import type { ScreenOptions } from '#/platform/navigation/types';

/** Props that a sheet passes to its embedded component, in addition to the caller's. */
export interface SheetProps {
  /** The sheet's own component id. */
  componentId: string;
  /** The sheet's title, when it has one. */
  accessibilityLabel?: string;
  /** Closes the sheet; `after` runs once it has closed. */
  dismiss(after?: () => void): void;
  /** Ref for the element that gets the initial screen reader focus. */
  focusTargetRef: Ref<ViewInstance>;
  /**
   * Reports a list's scroll offset, so the sheet leaves drag gestures to the list until it is back
   * at the top.
   */
  onScrollY(offset: number): void;
  width: number;
}

// biome-ignore lint/suspicious/noExplicitAny: each sheet declares its own props.
export type SheetComponent = ComponentType<any>;

/** Props that the sheet itself handles. */
export interface SheetOptions {
  actionSheetTitle?: string;
  canDragTopEdge?: boolean;
  withCloseButton?: boolean;
  /** Called after the sheet has closed, if the user dismissed it without choosing. */
  onDiscard?: () => void;
  /** Called as soon as the user dismisses the sheet without choosing. */
  reject?: (reason?: unknown) => void;
  orientation?: NonNullable<ScreenOptions['layout']>['orientation'];
  statusBar?: ScreenOptions['statusBar'];
  navigationBar?: ScreenOptions['navigationBar'];
}
