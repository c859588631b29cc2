import type { ComponentType, Ref } from 'react';
import type { View } from 'react-native';
import type { ScreenOptions } from '#/platform/navigation/types';

/** What a sheet hands to the component inside it, beside the inputs of whoever opened it. */
export interface SheetProps {
  /** The sheet's own. */
  componentId: string;
  /** The sheet's title, when it has one. */
  accessibilityLabel?: string;
  /** Closes the sheet; `after` runs once it is gone. */
  dismiss(after?: () => void): void;
  /** For the element on which a screen reader starts. */
  focusTargetRef: Ref<View>;
  /** Told of a list's offset, the sheet leaves the finger to the list until that is back at its top. */
  onScrollY(offset: number): void;
  width: number;
}

// biome-ignore lint/suspicious/noExplicitAny: each sheet declares its own inputs.
export type SheetComponent = ComponentType<any>;

/** The inputs that the sheet itself understands. */
export interface SheetInputs {
  actionSheetTitle?: string;
  canDragTopEdge?: boolean;
  withCloseButton?: boolean;
  /** Runs once a sheet that the viewer closed without an answer is gone. */
  onDiscard?: () => void;
  /** Runs as soon as the viewer closes the sheet without an answer. */
  reject?: (reason?: unknown) => void;
  orientation?: NonNullable<ScreenOptions['layout']>['orientation'];
  statusBar?: ScreenOptions['statusBar'];
  navigationBar?: ScreenOptions['navigationBar'];
}
