/** How long a sheet takes to come and to go. */
export const ACTION_SHEET_ANIMATION_DURATION = 200;

/** How long to wait for a sheet to stand still, or to be gone before the next one is opened. */
export const ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET = ACTION_SHEET_ANIMATION_DURATION + 50;
