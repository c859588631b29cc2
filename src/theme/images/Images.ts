import account from '#/assets/images/account.png';
import chevronLeft from '#/assets/images/chevronLeft.png';
import chevronRight from '#/assets/images/chevronRight.png';
import close from '#/assets/images/close.png';
import headshotPlaceholder from '#/assets/images/headshot-placeholder.png';
import menu from '#/assets/images/menu.png';
import menuRtl from '#/assets/images/menu-rtl.png';
import profilePlaceholderBlue from '#/assets/images/profile-placeholder-blue.png';
import profilePlaceholderRed from '#/assets/images/profile-placeholder-red.png';
import sponsorLogo from '#/assets/images/sponsorLogo.png';
import { brandImages } from './brandImages';
import { cardPositions } from './cardPositions';
import { tabIcons } from './tabIcons';

/** The bundled images, by purpose. Read them during render, since a realm can override some. */
export const Images = {
  ...brandImages,
  heroBg: brandImages.landingBg,
  account,
  chevronLeft,
  chevronRight,
  close,
  headshotPlaceholder,
  menu,
  menuRtl,
  profilePlaceholderBlue,
  profilePlaceholderRed,
  sponsorLogo,
  ...cardPositions,
  tabIcons,
};
