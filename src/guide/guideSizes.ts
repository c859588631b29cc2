import { styleConstants } from '#/theme/styleConstants';

export const EPG_TIMESLOTS_PER_HOUR = 2;
/** Width of half an hour, in points. */
export const EPG_TIMESLOT_WIDTH = 120;
export const EPG_CHANNEL_WIDTH = 70;
/** Height of an EPG row. */
export const EPG_CHANNEL_HEIGHT = 60;
export const EPG_TIMEBAR_HEIGHT = 45;
export const EPG_DATE_PICKER_HEIGHT = 45;
/** Height of a category heading. */
export const EPG_CATEGORY_SEPARATOR = 40;
export const EPG_SIDEBAR_LEFT_PADDING = styleConstants.CONTENT_PADDING;
export const EPG_SIDEBAR_RIGHT_PADDING = 5;
export const EPG_SIDEBAR_WIDTH =
  EPG_CHANNEL_WIDTH + EPG_SIDEBAR_LEFT_PADDING + EPG_SIDEBAR_RIGHT_PADDING;
/** The fade between the channel column and the programmes. */
export const EPG_SIDEBAR_SEPARATOR_WIDTH = 20;
/** Above and below a row, where rows are spaced. */
export const EPG_CHANNEL_ROW_MARGIN = 10;
/** Inset of a programme's text. */
export const EPG_MIN_CONTENT_OFFSET = 8;
export const EPG_PROGRAMME_SPACING = 2;
