/** Of the rows of the guide, in points. */
export const EPG_CHANNEL_HEIGHT = 60;
/** Between the channels of two categories. */
export const EPG_CATEGORY_SEPARATOR = 40;
