/** Duration of the fade from placeholder to image, in milliseconds. */
export const IMAGE_FADE = 250;
