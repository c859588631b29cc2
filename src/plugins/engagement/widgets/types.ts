import type { Widget, WidgetAnswer } from '../types';

/** The props of every widget component. Key a widget by its id. */
export interface WidgetProps {
  programId: string;
  widgetId: string;
  widgetKind: string;
  /** Called once, when the time for answers has run out. */
  onInteractiveTimeout?: () => void;
}

/** What the frame passes to the part that differs by kind. */
export interface WidgetBodyProps {
  widget: Widget;
  /** There is a profile and time left. */
  canAnswer: boolean;
  /** The time for answers has run out. */
  isOver: boolean;
  /** The answer on its way to the service. */
  pending?: WidgetAnswer;
  /** Resolves to whether the answer was accepted. */
  submit: (answer: WidgetAnswer) => Promise<boolean>;
}
