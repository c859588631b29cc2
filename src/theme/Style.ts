import { Dimensions, type DisplayMetrics } from 'react-native';
import { isAndroid, isIos, isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { device } from '#/platform/device';
import { navigation } from '#/platform/navigation';
import { windowInsets } from '#/platform/safeArea';
import { getRealmCustomizations } from '#/realm/customizations';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { RealmFonts } from '#/realm/types';
import { PosterCardAspectRatio } from '#/realm/vocabulary';
import type { CardSizeType } from '#/uikit/theme/vocabulary';
import { styleConstants } from './styleConstants';

class Constants {
  constructor() {
    Object.assign(this, styleConstants);
  }
}

/** The same class, typed with the constants of its instances. */
const WithConstants = Constants as new () => typeof styleConstants;

interface Sizes {
  window: DisplayMetrics;
  screen: DisplayMetrics;
}

/** How much of the next card is visible at the end of a row. */
const PEEK = 15;
const ACTION_SHEET_MIN_TABLET_WIDTH = 550;
/** The smallest area that a finger hits reliably. */
const TOUCH_SIZE = 44;
const FALLBACK_CONTENT_WIDTH = 739;

const GRID_COLUMNS: Record<string, Partial<Record<CardSizeType, number>> & { default: number }> = {
  tabletPortrait: { posters: 5, section: 3, playlist: 3, default: 4 },
  tabletLandscape: { posters: 6, default: 5 },
  phone: { posters: 3, default: 2 },
};

const isSmallCards = () => SupportedFeatures.enableSmallCards;
const bySize = <Value>(small: Value, regular: Value): Value => (isSmallCards() ? small : regular);
const byDevice = <Value>(tablet: Value, phone: Value): Value => (isTablet ? tablet : phone);

/**
 * Shared sizes, colours and page sizes. Values that depend on the window, a feature flag or the
 * realm are computed on each read, so components pick up changes on their next render.
 */
class StylePure extends WithConstants {
  DEVICE_WIDTH = 0;
  DEVICE_HEIGHT = 0;
  SCREEN_WIDTH = 0;
  SCREEN_HEIGHT = 0;
  isPortrait = true;
  /** 0 until the navigation host has reported it. */
  BOTTOM_TABS_HEIGHT = 0;
  /** Measured at start-up; rotation doesn't change them. */
  readonly SHORT_DIMENSION: number;
  readonly LONG_DIMENSION: number;
  readonly ACTION_SHEET_TABLET_WIDTH: number;

  constructor() {
    super();
    this.measure({ window: Dimensions.get('window'), screen: Dimensions.get('screen') });
    this.SHORT_DIMENSION = Math.min(this.SCREEN_WIDTH, this.SCREEN_HEIGHT);
    this.LONG_DIMENSION = Math.max(this.SCREEN_WIDTH, this.SCREEN_HEIGHT);
    this.ACTION_SHEET_TABLET_WIDTH = Math.max(
      this.SHORT_DIMENSION / 2,
      ACTION_SHEET_MIN_TABLET_WIDTH,
    );
    Dimensions.addEventListener('change', (sizes: Sizes) => this.measure(sizes));
    navigation.getConstants().then(
      ({ bottomTabsHeight }) => {
        this.BOTTOM_TABS_HEIGHT = isAndroid ? bottomTabsHeight : 49;
      },
      error => LoggerService.logError({ message: 'Style:getConstants', payload: error }),
    );
  }

  /** Browsers report the monitor as the screen, so the window size is used for both. */
  private measure({ window, screen }: Sizes): void {
    const { width, height } = device.isBrowser ? window : screen;
    this.DEVICE_WIDTH = window.width;
    this.DEVICE_HEIGHT = window.height;
    this.SCREEN_WIDTH = width;
    this.SCREEN_HEIGHT = height;
    this.isPortrait = width < height;
  }

  /**
   * The system's bars, which cover the app on iOS only. Components use `useSafeAreaInsets`, which
   * also renders them again when the bars change.
   */
  get STATUS_BAR_HEIGHT(): number {
    return isIos ? windowInsets.get().top : 0;
  }
  get BOTTOM_SPACE_HEIGHT(): number {
    return isIos ? windowInsets.get().bottom : 0;
  }

  /** The card width at which `count` cards (may be fractional) fit across the screen. */
  visibleBucketCards(count: number): number {
    const base = byDevice(this.LONG_DIMENSION, this.SHORT_DIMENSION);
    const edge = this.CONTENT_PADDING - this.CARD_GAP;
    const peek = this.CARD_GAP + PEEK;
    return Math.floor((base - edge - peek) / count - 2 * this.CARD_GAP);
  }

  getV2GridColumns(cardSizeType: CardSizeType): number {
    const tabletMode = this.isPortrait ? 'tabletPortrait' : 'tabletLandscape';
    const columns = GRID_COLUMNS[byDevice(tabletMode, 'phone')];
    return columns?.[cardSizeType] ?? columns?.default ?? 1;
  }

  getV2GridCardWidth(
    cardSizeType: CardSizeType,
    width: number = this.SCREEN_WIDTH,
    gap: number = this.CARD_GAP,
  ): number {
    const columns = this.getV2GridColumns(cardSizeType);
    return (width - 2 * this.CONTENT_PADDING - (columns - 1) * 2 * gap) / columns;
  }

  getPlaylistParallaxImageHeight(height: number = this.DEVICE_HEIGHT): number {
    return Math.floor(height * byDevice(0.6, 0.35));
  }

  /** Extends the touch area of a small control. */
  hitSlop(amount = 8): { top: number; bottom: number; left: number; right: number } {
    return { top: amount, bottom: amount, left: amount, right: amount };
  }

  /** Extends the touch area by `minimum`, or by more if a control of this size needs it. */
  touchSlop(size: number, minimum = 0): ReturnType<typeof this.hitSlop> {
    return this.hitSlop(Math.max((TOUCH_SIZE - size) / 2, minimum));
  }

  // Row cards

  get BUCKET_CARD_WIDTH(): number {
    return this.visibleBucketCards(byDevice(5, bySize(1.45, 1.15)));
  }
  get BUCKET_CARD_HEIGHT(): number {
    return Math.floor((this.BUCKET_CARD_WIDTH / 16) * 9);
  }
  get POSTER_BUCKET_CARD_WIDTH(): number {
    return this.visibleBucketCards(byDevice(6, bySize(3, 1.45)));
  }
  get POSTER_BUCKET_CARD_HEIGHT(): number {
    const ratio = DependencyManager.getRealmData()?.settings.posterCardAspectRatio;
    const [width, height] = ratio === PosterCardAspectRatio.TWO_THREE ? [2, 3] : [5, 7];
    return Math.floor((this.POSTER_BUCKET_CARD_WIDTH / width) * height);
  }
  get PLAYLIST_BUCKET_CARD_WIDTH(): number {
    return this.BUCKET_CARD_WIDTH;
  }
  get PLAYLIST_BUCKET_CARD_HEIGHT(): number {
    return Math.floor((this.PLAYLIST_BUCKET_CARD_WIDTH / 10) * 11);
  }
  get SECTION_BUCKET_CARD_SIZE(): number {
    return this.visibleBucketCards(byDevice(6, 2.4));
  }
  get BUCKET_CARD_PADLOCK_SCALE(): number {
    return bySize(0.7, 1);
  }
  get BUCKET_CARD_TITLE_FONT_SIZE(): number {
    return bySize(this.FONT_SIZE_SMALLER, byDevice(this.FONT_SIZE_SMALLER, this.FONT_SIZE_SMALL));
  }
  /** Undefined keeps the font's default line height. */
  get BUCKET_CARD_TITLE_LINE_HEIGHT_MULTIPLIER(): number | undefined {
    return bySize(1.4, undefined);
  }
  get BUCKET_CARD_TITLE_LINES(): number {
    return bySize(1, 2);
  }
  get BUCKET_CARD_DESCRIPTION_FONT_SIZE(): number {
    return this.FONT_SIZE_SMALLER * bySize(1, 1.1);
  }
  get BUCKET_CARD_DESCRIPTION_BOTTOM_MARGIN(): number {
    return bySize(0, 16);
  }
  get BUCKET_CARD_DESCRIPTION_FONT_COLOR(): string {
    return bySize('#9E9E9E', this.TEXT_COLOR);
  }
  get CARD_METADATA_FOOTER_HEIGHT(): number {
    return bySize(70, 90);
  }
  get SECTION_CARD_METADATA_FOOTER_HEIGHT(): number {
    return bySize(25, 40);
  }
  get DOUBLE_CARD_MULTIPLIER(): number {
    return bySize(1, byDevice(1, 0.75));
  }
  /** Undefined here and in the next getter keeps the download button's default size. */
  get DOWNLOAD_BUTTON_CONTAINER_SIZE(): number | undefined {
    return bySize(20, undefined);
  }
  get DOWNLOAD_BUTTON_ICON_SIZE(): number | undefined {
    return bySize(14, undefined);
  }

  // Other cards

  get DETAILED_CARD_IMAGE_WIDTH(): number {
    return Math.floor(this.SHORT_DIMENSION * byDevice(0.18, 0.35));
  }
  get DETAILED_CARD_IMAGE_HEIGHT(): number {
    return Math.floor((this.DETAILED_CARD_IMAGE_WIDTH / 16) * 9);
  }
  get WATCHLIST_CARD_WIDTH(): number {
    return byDevice(this.SHORT_DIMENSION * 0.3, this.SHORT_DIMENSION - 3 * this.PADDING);
  }
  get WATCHLIST_CARD_HEIGHT(): number {
    return (this.WATCHLIST_CARD_WIDTH / 16) * 9;
  }
  get WATCHLIST_COVER_QUAD_IMAGE_WIDTH(): number {
    return this.isPortrait ? this.SHORT_DIMENSION : this.LONG_DIMENSION;
  }
  get COMPOSED_GRID_LIST_CARD_WIDTH(): number {
    return this.SCREEN_WIDTH / this.NUMBER_OF_COLUMNS;
  }
  get COMPOSED_CAROUSEL_CARD_WIDTH(): number {
    return this.SHORT_DIMENSION * byDevice(0.28, 0.9);
  }

  // Screens

  get PLAYLIST_PARALLAX_IMAGE_HEIGHT(): number {
    return this.getPlaylistParallaxImageHeight();
  }
  get PARALLAX_CONTENT_START_HEIGHT(): number {
    return Math.floor(this.PLAYLIST_PARALLAX_IMAGE_HEIGHT * 0.8);
  }
  get HERO_SIZE(): number {
    // The smallest phone's, for a browser at a high zoom: its window has room for less than the text.
    return byDevice(480, Math.max(Math.floor(this.LONG_DIMENSION * 0.6), 340));
  }
  get NUMBER_OF_COLUMNS(): number {
    return byDevice(this.isPortrait ? 2 : 3, 1);
  }
  get MAX_TABLET_CONTENT_WIDTH(): number {
    return this.SHORT_DIMENSION || FALLBACK_CONTENT_WIDTH;
  }
  get FEATURED_BUCKET_VERTICAL_PADDING(): number {
    return this.PADDING * bySize(2, 2.5);
  }

  // Realm fonts

  get FONTS(): RealmFonts {
    return DependencyManager.getRealmData()?.theme.fonts ?? {};
  }
  get TITLE_SCALE(): number {
    return getRealmCustomizations(DependencyManager.getRealmData()?.settings).fonts.cardTitle.scale;
  }
  get PLAYLIST_CARD_TITLE_FONT_SIZE(): number {
    return this.FONT_SIZE_TITLE * byDevice(0.9, 1) * this.TITLE_SCALE;
  }
  get BADGE_TEXT_FONT_SIZE(): number {
    return bySize(
      this.FONT_SIZE_SMALLEST,
      byDevice(this.FONT_SIZE_SMALLEST, this.FONT_SIZE_SMALLER),
    );
  }
  get ICON_TEXT_FONT_FAMILY(): string | undefined {
    return bySize(this.FONTS.secondaryBoldName, this.FONTS.secondaryName);
  }
  get BUCKET_TITLE_FONT_FAMILY(): string | undefined {
    return this.FONTS.primaryName;
  }
  get BUCKET_TITLE_FONT_SIZE(): number {
    return this.FONT_SIZE_TITLE * this.TITLE_SCALE;
  }
}

export const Style = new StylePure();
