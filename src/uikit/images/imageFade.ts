/** How long a picture takes to come out of its placeholder, in milliseconds. */
export const IMAGE_FADE = 250;
