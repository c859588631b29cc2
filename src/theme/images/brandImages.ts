import secondVideoPlaceholder from '#/assets/images/brands/qor.second/card-dummy.png';
import secondLandingBg from '#/assets/images/brands/qor.second/landing-bg.png';
import secondLargeLogo from '#/assets/images/brands/qor.second/largeLogo.png';
import secondLoaderRed from '#/assets/images/brands/qor.second/loader.png';
import secondLogo from '#/assets/images/brands/qor.second/logo.png';
import secondPlaylistPlaceholder from '#/assets/images/brands/qor.second/playlist-dummy.png';
import secondPosterPlaceholder from '#/assets/images/brands/qor.second/poster-thumbnail.png';
import secondSectionThumbnail from '#/assets/images/brands/qor.second/section-thumbnail.png';
import vantorVideoPlaceholder from '#/assets/images/brands/qor.vantor/card-dummy.png';
import vantorLandingBg from '#/assets/images/brands/qor.vantor/landing-bg.png';
import vantorLargeLogo from '#/assets/images/brands/qor.vantor/largeLogo.png';
import vantorLoaderRed from '#/assets/images/brands/qor.vantor/loader.png';
import vantorLogo from '#/assets/images/brands/qor.vantor/logo.png';
import vantorPlaylistPlaceholder from '#/assets/images/brands/qor.vantor/playlist-dummy.png';
import vantorPosterPlaceholder from '#/assets/images/brands/qor.vantor/poster-thumbnail.png';
import vantorSectionThumbnail from '#/assets/images/brands/qor.vantor/section-thumbnail.png';
import type { ImageSource } from '#/platform/image/types';
import { settings } from '#/platform/settings';

const vantor = {
  logo: vantorLogo,
  largeLogo: vantorLargeLogo,
  landingBg: vantorLandingBg,
  loaderRed: vantorLoaderRed,
  playlistPlaceholder: vantorPlaylistPlaceholder,
  posterPlaceholder: vantorPosterPlaceholder,
  videoPlaceholder: vantorVideoPlaceholder,
  sectionThumbnail: vantorSectionThumbnail,
};

type BrandImages = Record<keyof typeof vantor, ImageSource>;

const second: BrandImages = {
  logo: secondLogo,
  largeLogo: secondLargeLogo,
  landingBg: secondLandingBg,
  loaderRed: secondLoaderRed,
  playlistPlaceholder: secondPlaylistPlaceholder,
  posterPlaceholder: secondPosterPlaceholder,
  videoPlaceholder: secondVideoPlaceholder,
  sectionThumbnail: secondSectionThumbnail,
};

/** The bundled images that carry the brand of this build's realm. */
export const brandImages: BrandImages = settings.realm === 'qor.second' ? second : vantor;
