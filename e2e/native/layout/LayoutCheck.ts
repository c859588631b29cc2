export const LayoutCheck = {
  TEXT_OUTSIDE: 'string outside <Text>',
  UNKNOWN_ROLE: 'role that Android throws on',
  IGNORED_STYLE: 'style that a phone ignores',
  TEXT_WITHOUT_ROOM: 'text without room',
  LIST_WITHOUT_SIZE: 'list without size',
  OUTSIDE_SAFE_AREA: 'under a system bar or off the screen',
  UNDER_KEYBOARD: 'field under the keyboard',
  SMALL_TARGET: 'small touch target',
  NAMELESS: 'control without a name',
  UNREACHABLE: 'control that a screen reader, keyboard or switch cannot use',
  COVERED_BUTTON: "button that touches don't reach",
} as const;
export type LayoutCheck = (typeof LayoutCheck)[keyof typeof LayoutCheck];

export interface LayoutProblem {
  check: LayoutCheck;
  description: string;
}
