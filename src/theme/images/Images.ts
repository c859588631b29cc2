import account from '#/assets/images/account.png';
import videoPlaceholder from '#/assets/images/card-dummy.png';
import chevronLeft from '#/assets/images/chevronLeft.png';
import chevronRight from '#/assets/images/chevronRight.png';
import close from '#/assets/images/close.png';
import headshotPlaceholder from '#/assets/images/headshot-placeholder.png';
import landing from '#/assets/images/landing-bg.png';
import largeLogo from '#/assets/images/largeLogo.png';
import loader from '#/assets/images/loader.png';
import logo from '#/assets/images/logo.png';
import menu from '#/assets/images/menu.png';
import menuRtl from '#/assets/images/menu-rtl.png';
import playlistPlaceholder from '#/assets/images/playlist-dummy.png';
import posterPlaceholder from '#/assets/images/poster-thumbnail.png';
import profilePlaceholderBlue from '#/assets/images/profile-placeholder-blue.png';
import profilePlaceholderRed from '#/assets/images/profile-placeholder-red.png';
import sectionThumbnail from '#/assets/images/section-thumbnail.png';
import sponsorLogo from '#/assets/images/sponsorLogo.png';
import type { ImageSource } from '#/platform/image/types';
import { cardPositions } from './cardPositions';
import { tabIcons } from './tabIcons';

/** Images that a realm can override at runtime. */
const replaceable: Record<
  | 'logo'
  | 'largeLogo'
  | 'landingBg'
  | 'heroBg'
  | 'loaderRed'
  | 'playlistPlaceholder'
  | 'videoPlaceholder'
  | 'sectionThumbnail',
  ImageSource
> = {
  logo,
  largeLogo,
  landingBg: landing,
  heroBg: landing,
  loaderRed: loader,
  playlistPlaceholder,
  videoPlaceholder,
  sectionThumbnail,
};

/** The bundled images, by purpose. Read them during render, since a realm can override some. */
export const Images = {
  ...replaceable,
  account,
  chevronLeft,
  chevronRight,
  close,
  headshotPlaceholder,
  menu,
  menuRtl,
  posterPlaceholder,
  profilePlaceholderBlue,
  profilePlaceholderRed,
  sponsorLogo,
  ...cardPositions,
  tabIcons,
};
