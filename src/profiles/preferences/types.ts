/** Row types; the numeric value is sent to analytics. */
export const PreferencesItemType = {
  BUTTON: 0,
  COPY_TEXT: 1,
  INPUT: 2,
  NAVIGATION: 3,
  RADIO: 4,
  SELECTION: 5,
  SWITCH: 6,
  TEXT: 7,
} as const;
export type PreferencesItemType = (typeof PreferencesItemType)[keyof typeof PreferencesItemType];

/** A preferences screen's values, by item id. */
export type PreferencesData = Record<string, unknown>;

export interface PreferencesOption {
  value: string | number | boolean;
  label: string;
  /** Shown under the label in the selection sheet. */
  description?: string;
}

export interface PreferencesInteractionContext {
  componentId: string;
  update?: () => void;
  revert?: () => void;
}

export interface PreferencesItemRecord {
  id: string;
  type: PreferencesItemType;
  title: string;
  /** Fallback for when the screen's data has no value for the item. */
  value?: unknown;
  options?: PreferencesOption[];
  actionSheetTitle?: string;
  featured?: boolean;
  hidden?: boolean | ((data: PreferencesData) => boolean);
  disabled?: boolean;
  required?: boolean;
  /** Returns the text to copy; called when the copy icon is pressed. */
  copyValueResolver?: () => string;
  /** Called by the screen, never by the list. */
  onItemInteraction?: (
    item: PreferencesItemReport,
    value: unknown,
    context: PreferencesInteractionContext,
  ) => unknown;
}

/** An item as passed to interaction callbacks, with its previous value. */
export interface PreferencesItemReport extends PreferencesItemRecord {
  groupId: string;
  index: number;
  error?: string;
}

export interface PreferencesGroupRecord {
  id: string;
  title?: string;
  description?: string;
  /** Items that don't apply are undefined. */
  items: (PreferencesItemRecord | undefined)[];
}

export interface PreferencesProps {
  groups: (PreferencesGroupRecord | undefined)[];
  data?: PreferencesData;
  errors?: Record<string, string | undefined>;
  /** `value` is undefined for items that have none. */
  onInteraction?: (item: PreferencesItemReport, value?: unknown) => void;
  /** For content that starts under the top bar. */
  useTopDrawBehindOffset?: boolean;
}
