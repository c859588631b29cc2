/** Duration of the open and close animations. */
export const ACTION_SHEET_ANIMATION_DURATION = 200;

/** How long to wait for a sheet to finish opening, or to finish closing before opening the next. */
export const ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET = ACTION_SHEET_ANIMATION_DURATION + 50;
