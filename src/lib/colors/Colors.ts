/** The kit's fixed colours. */
export const Colors = {
  TRANSPARENT: '#00000000',
  GREY: '#bdbdbd',
  GREY_BG: '#2a2a2a',
  GREY_DARKER: '#575656',
  GREY_LIGHT: '#afafaf',
  GREY_DARK: '#484848',
  GREY_MEDIUM: '#aaaaaa',
  WHITE: '#ffffff',
  BLACK: '#000000',
  RED: '#b60e0e',
  RED_LIGHT: '#ff0000',
  BADGE_COLOUR: '#ee5600',
} as const;
