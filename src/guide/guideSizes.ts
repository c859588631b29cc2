/** Height of an EPG row, in points. */
export const EPG_CHANNEL_HEIGHT = 60;
/** Gap between two channel categories. */
export const EPG_CATEGORY_SEPARATOR = 40;
