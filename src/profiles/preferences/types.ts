/** The kind of a row; analytics gets the number. */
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

/** The values of a screen of preferences, by item id. */
export type PreferencesData = Record<string, unknown>;

export interface PreferencesOption {
  value: string | number | boolean;
  label: string;
  /** Stands under the label in the sheet that offers the options. */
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
  /** Shown while the screen's values hold nothing for the item. */
  value?: unknown;
  options?: PreferencesOption[];
  actionSheetTitle?: string;
  hidden?: boolean | ((data: PreferencesData) => boolean);
  disabled?: boolean;
  required?: boolean;
  /** What the copy icon copies, computed when it is pressed. */
  copyValueResolver?: () => string;
  /** Called by the screen, never by the list. */
  onItemInteraction?: (
    item: PreferencesItemReport,
    value: unknown,
    context: PreferencesInteractionContext,
  ) => unknown;
}

/** An item as it reports its use, with the value that it showed before. */
export interface PreferencesItemReport extends PreferencesItemRecord {
  groupId: string;
  index: number;
  error?: string;
}

export interface PreferencesGroupRecord {
  id: string;
  title?: string;
  description?: string;
  /** An item that doesn't apply leaves an empty entry. */
  items: (PreferencesItemRecord | undefined)[];
}

export interface PreferencesProps {
  groups: (PreferencesGroupRecord | undefined)[];
  data?: PreferencesData;
  errors?: Record<string, string | undefined>;
  /** The value is absent for items that have none. */
  onInteraction?: (item: PreferencesItemReport, value?: unknown) => void;
  /** For content that starts under the top bar. */
  useTopDrawBehindOffset?: boolean;
}
