import type { ReactElement, ReactNode } from 'react';
import {
  type Role,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { isTablet } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { FadeAnimation } from '#/components/animations/FadeAnimation';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { Badge } from '#/components/badges/Badge';
import { CardProgress } from '#/components/badges/CardProgress';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import type { ContentId } from '#/content/types';
import { AccessTypes, isContentTypeVod } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { darken } from '#/lib/colors/darken';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { QORText } from '#/text/QORText';
import { Images } from '#/theme/images/Images';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ButtonIcon } from '../../buttons/ButtonIcon';
import { BodyText } from '../../collections/BodyText';
import { SwipeableRow } from '../../swipe/SwipeableRow';
import { CardTouchable, unspoken } from '../CardTouchable';
import { createCardStyles, useCardTheme } from '../cardTheme';
import { CardIcon } from '../pieces/CardIcon';
import { CardImage } from '../pieces/CardImage';
import { CardTitle } from '../pieces/CardTitle';
import { PadLock } from '../pieces/PadLock';
import { CardSubtitle } from './CardSubtitle';
import { DetailedCardButtons } from './DetailedCardButtons';
import { getAccessibilityLabel } from './getAccessibilityLabel';

export interface DetailedCardProps {
  id: ContentId;
  type?: string;
  title?: string;
  subtitle?: string;
  description?: string;
  thumbnailUrl?: string;
  accessLevel?: string;
  showPlayIcon?: boolean;
  /** In seconds, like `watchProgress`. */
  duration?: number;
  watchProgress?: number;
  footerInfo?: string;
  upcomingReleaseTag?: string;
  onPress?: () => void;
  /** Enables swipe to delete. */
  onDelete?: (id: ContentId, type?: string) => void;
  /** Also offers `onDelete` as a visible button. */
  hasDeleteButton?: boolean;
  /** The index in the list. */
  index?: number;
  /** Storage key that records that the swipe hint has been shown. */
  bounceOnMountGuideKey?: string;
  isDownloadable?: boolean;
  isDownloadItem?: boolean;
  /** The card represents a group and opens it. */
  isGroupHeader?: boolean;
  /** The list is in multi-select mode. */
  isSelectionMode?: boolean;
  isSelected?: boolean;
  /** Announced first and after the duration, respectively. */
  accessibilityLabelPrefix?: string;
  additionalInfoAccessibilityLabel?: string;
  /** Rendered below the badges. */
  additionalInfoElements?: ReactNode;
  cardAccessibilityRole?: Role;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

const PRESSED_OPACITY = 0.7;
const CHECKBOX_SIZE = 22;
const CHECKBOX_ROOM = 40;
const PLAY_SIZE = 2 * Style.FONT_SIZE;
const DELETE_SIZE = 20;
const DESCRIPTION_LINES = 4;
/** At the usual text size. Includes phones of 360 points, which have no room for longer titles. */
const NARROW_WIDTH = 375;

const getStyles = createCardStyles(({ fonts, language }) => {
  const fontSize = 0.95 * Style.FONT_SIZE_SMALL;
  return StyleSheet.create({
    title: { fontSize },
    footerInfo: {
      flexShrink: 1,
      color: Style.LIGHT_MEDIUM_GREY_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize: Style.FONT_SIZE_SMALLER,
    },
    description: {
      marginTop: Style.GUTTER_X_SMALL,
      // Keeps it nearer to its own row than to the next.
      marginBottom: isTablet ? 0 : Style.GUTTER_SMALL,
      color: Style.LIGHT_MEDIUM_GREY_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize,
      lineHeight: fontSize * getLineHeightMultiplierByLanguage(language, 1.3),
    },
  });
});

/** The actions revealed by a swipe. */
function getRightElements({
  id,
  type,
  onDelete,
  hasDeleteButton,
}: DetailedCardProps): ReactElement[] {
  if (!onDelete) return [];
  return [
    <Touchable
      accessibilityLabel={getLabel(LABELS.delete)}
      key="delete"
      tabIndex={hasDeleteButton ? -1 : 0}
      onPress={() => onDelete(id, type)}
      style={styles.delete}
    >
      <Icon icon="Delete" />
    </Touchable>,
  ];
}

function Artwork(card: DetailedCardProps) {
  const { accessLevel, duration, showPlayIcon = true, type, watchProgress } = card;
  const canPlay = accessLevel === AccessTypes.GRANTED && isContentTypeVod(type);
  return (
    <CardImage
      {...unspoken}
      height={Style.DETAILED_CARD_IMAGE_HEIGHT}
      placeholder={Images.videoPlaceholder}
      style={styles.artwork}
      thumbnailUrl={card.thumbnailUrl}
      width={Style.DETAILED_CARD_IMAGE_WIDTH}
    >
      <PadLock accessLevel={accessLevel} scale={Style.DETAILED_CARD_PADLOCK_SCALE} />
      {showPlayIcon && canPlay && (
        <CardIcon half containerStyles={styles.play} icon="Play" iconStyles={styles.playDisc} />
      )}
      {!!duration && !!watchProgress && (
        <CardProgress duration={duration} watchProgress={watchProgress} />
      )}
    </CardImage>
  );
}

/** Below the thumbnail on phones, and beside it on tablets. */
function Description({ description }: DetailedCardProps) {
  const texts = getStyles(useCardTheme());
  if (!description) return null;
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants">
      <BodyText
        ellipsise
        numberOfLines={DESCRIPTION_LINES}
        style={texts.description}
        textType="regular"
      >
        {description}
      </BodyText>
    </View>
  );
}

function Texts(card: DetailedCardProps) {
  const { additionalInfoElements, footerInfo, subtitle, upcomingReleaseTag } = card;
  const texts = getStyles(useCardTheme());
  return (
    <View {...unspoken} style={styles.texts}>
      <CardTitle
        numberOfLines={footerInfo && additionalInfoElements ? 1 : 2}
        textStyle={texts.title}
        title={card.title}
      />
      {!!subtitle && <CardSubtitle containerStyle={styles.subtitle} subtitle={subtitle} />}
      {(!!upcomingReleaseTag || !!footerInfo) && (
        <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.badges}>
          {!!upcomingReleaseTag && (
            <Badge icon={upcomingReleaseTag} primary textStyle={styles.badgeText} />
          )}
          {!!footerInfo && (
            <QORText
              adjustsFontSizeToFit
              minimumFontScale={0.8}
              numberOfLines={1}
              style={texts.footerInfo}
            >
              {footerInfo}
            </QORText>
          )}
        </View>
      )}
      {additionalInfoElements}
      {isTablet && <Description {...card} />}
    </View>
  );
}

/** A full-width list row with a thumbnail, details and action buttons. */
export function DetailedCard(card: DetailedCardProps) {
  const { description, id, isSelected = false, isSelectionMode = false, onPress, title } = card;
  const { onDelete } = card;
  const background = useRealm()?.theme.colors.background;
  const label = getAccessibilityLabel(card);
  const canDelete = card.hasDeleteButton && onDelete;
  const { fontScale, height, width } = useWindowDimensions();
  const textScale = Math.min(fontScale, MAX_FONT_SCALE);
  // A video in full screen turns the window, but not the page below it.
  const isNarrowWindow = Math.min(width, height) / textScale < NARROW_WIDTH;
  const isNarrow = isNarrowWindow && !card.isDownloadItem && !card.isGroupHeader;
  // Beside a phone's thumbnail, a third button would leave too little room for the texts, and on a
  // narrow phone a second one.
  const areButtonsBelow = !isTablet && (canDelete || isNarrow);
  const buttons = (
    <View style={styles.buttons}>
      <FadeAnimation skipInitialAnimation visible={!isSelectionMode}>
        <DetailedCardButtons
          id={id}
          isGroupHeader={card.isGroupHeader}
          item={{
            description,
            duration: card.duration,
            id,
            isDownloadable: card.isDownloadable,
            isDownloadItem: card.isDownloadItem,
            title,
            type: card.type,
          }}
          onGroupPress={onPress}
          title={title}
          type={card.type}
        />
      </FadeAnimation>
      {canDelete && (
        <ButtonIcon
          accessibilityLabel={`${getLabel(LABELS.delete)}, ${title}`}
          fill={Style.GREY_COLOR}
          height={DELETE_SIZE}
          icon="Delete"
          onPress={() => onDelete(id, card.type)}
          testID={`${TestIDs.DELETE_ITEM_BUTTON}_${card.index}`}
          width={DELETE_SIZE}
        />
      )}
    </View>
  );
  return (
    <View style={isSelected && styles.selected}>
      <SwipeableRow
        bounceOnMountGuideKey={card.bounceOnMountGuideKey}
        index={card.index ?? 0}
        isShortcut={card.hasDeleteButton}
        rightElements={getRightElements(card)}
      >
        <View
          style={[
            styles.row,
            { backgroundColor: isSelected ? undefined : background },
            card.containerStyle,
          ]}
        >
          <View style={styles.content}>
            <SizeAnimation nullWhenHidden visible={isSelectionMode} x={CHECKBOX_ROOM}>
              <Icon
                height={CHECKBOX_SIZE}
                icon={isSelected ? 'CheckboxRoundedFilled' : 'CheckboxRoundedBlank'}
                width={CHECKBOX_SIZE}
              />
            </SizeAnimation>
            <CardTouchable
              activeOpacity={PRESSED_OPACITY}
              aria-hidden={isSelectionMode}
              disabled={isSelectionMode}
              label={label}
              onPress={onPress}
              role={card.cardAccessibilityRole}
              style={styles.touchArea}
              testID={card.testID}
            >
              <Artwork {...card} />
              <Texts {...card} />
            </CardTouchable>
            {!areButtonsBelow && buttons}
          </View>
          {areButtonsBelow ? (
            <View style={styles.content}>
              <View style={styles.description}>
                <Description {...card} />
              </View>
              {buttons}
            </View>
          ) : (
            !isTablet && <Description {...card} />
          )}
          {isSelectionMode && (
            // Covers the row and blocks its buttons in selection mode.
            <Touchable
              accessibilityLabel={label}
              aria-checked={isSelected}
              onPress={onPress}
              role="checkbox"
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
      </SwipeableRow>
    </View>
  );
}

const styles = StyleSheet.create({
  // 50% lighter.
  selected: { backgroundColor: darken(Style.DARK_BACKGROUND_COLOR, -0.5) },
  row: { paddingHorizontal: Style.CONTENT_PADDING, paddingVertical: Style.GUTTER_X_SMALL },
  content: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  description: { flex: 1 },
  touchArea: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  artwork: { borderRadius: Style.BORDER_RADIUS },
  play: {
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  playDisc: { width: PLAY_SIZE, height: PLAY_SIZE, borderRadius: PLAY_SIZE / 2 },
  texts: { flex: 1, justifyContent: 'center', paddingStart: Style.GUTTER_SMALL },
  subtitle: { position: 'relative', start: 0, bottom: 0 },
  badges: {
    flexDirection: 'row',
    // On a narrow phone, the length and date don't fit beside a tag.
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Style.GUTTER_X_SMALL,
    rowGap: Style.GUTTER_XX_SMALL,
    marginTop: Style.GUTTER_XX_SMALL,
  },
  badgeText: { fontSize: Style.FONT_SIZE_SMALLEST },
  delete: {
    width: Style.SWIPEABLE_ROW_ELEMENT_WIDTH,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Style.LIGHT_ERROR_COLOR,
  },
});
