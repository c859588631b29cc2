import { StyleSheet, View } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ReviewEvents } from '#/analytics/events';
import { isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { Button } from '#/components/Button';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { getTextColorOn } from '#/lib/colors/highlight';
import { dismissOverlay } from '#/navigation/overlays';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { DependencyManager } from '#/realm/DependencyManager';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { Images } from '#/theme/images/Images';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { GlobalIconNames } from '#/uikit/icons/GlobalIconNames';
import { POP_UP_DURATION, PopUp } from '../PopUp';
import { ReviewManager } from './ReviewManager';

const BADGE_SIZE = 80;
const ICON_SIZE = 40;

function getHeading(): string {
  const appName = DependencyManager.getInstance()?.appSettings.displayName ?? '';
  const { reviewPromptHeadingWithAppName, reviewPromptHeading } = LABELS;
  return hasLabel(reviewPromptHeadingWithAppName)
    ? getLabel(reviewPromptHeadingWithAppName, { appName })
    : `${getLabel(reviewPromptHeading)} ${appName}?`;
}

interface AnswerButtonProps {
  text: string;
  icon: string;
  color: string;
  onPress: () => void;
}

function AnswerButton({ text, icon, color, onPress }: AnswerButtonProps) {
  return (
    <Button
      icon={icon}
      iconFill={color}
      iconHeight={ICON_SIZE}
      iconWidth={ICON_SIZE}
      onPress={onPress}
      // The default white focus ring would be invisible on the card.
      style={[styles.answer, { outlineColor: Style.BLACK_COLOR }]}
      text={text}
      textContainerStyle={styles.answerContent}
      textStyle={styles.answerText}
    />
  );
}

/** Asks whether the user likes the app and, if so, opens the store review. */
export function ReviewPopUp({ componentId }: { componentId: string }) {
  const theme = useRealm()?.theme;
  const { progress, leave } = useOverlayTransition(POP_UP_DURATION);
  const heading = getHeading();

  function close(event: string, act?: () => Promise<void>) {
    if (!leave(() => dismissOverlay(componentId))) return;
    AnalyticsManager.track(event);
    act?.().catch(payload => LoggerService.logError({ message: 'ReviewPopUp', payload }));
  }
  const askLater = () => close(ReviewEvents.POPUP_ASK_AGAIN_CLICK);

  useBackPress(askLater);

  return (
    <PopUp label={heading} progress={progress} style={styles.content}>
      <View style={styles.card}>
        <View style={[styles.badge, { backgroundColor: theme?.colors.primary }]}>
          <AnimatedImage
            resizeMode="contain"
            source={Images.logo}
            style={styles.logo}
            // The parts of a logo in the brand's own colour would disappear into the badge.
            tintColor={getTextColorOn(theme?.colors.primary ?? Style.BLACK_COLOR)}
          />
        </View>
        <QORText
          role="heading"
          style={[styles.heading, { fontFamily: theme?.fonts.secondaryBoldName }]}
        >
          {heading}
        </QORText>
        <View style={styles.answers}>
          <AnswerButton
            color={Style.MEDIUM_GREY_COLOR}
            icon={GlobalIconNames.THUMB_DOWN}
            onPress={() => close(ReviewEvents.POPUP_NEGATIVE_CLICK, ReviewManager.rateWithoutStore)}
            text={getLabel(LABELS.reviewPromptNegative)}
          />
          <AnswerButton
            color={Style.BLACK_COLOR}
            icon={GlobalIconNames.THUMB_UP}
            onPress={() => close(ReviewEvents.POPUP_POSITIVE_CLICK, ReviewManager.rateToStore)}
            text={getLabel(LABELS.reviewPromptPositive)}
          />
        </View>
      </View>
      <Button
        hitSlop={Style.hitSlop()}
        onPress={askLater}
        style={styles.later}
        text={getLabel(LABELS.close)}
        type={ButtonType.INLINE_FLUSH}
      />
    </PopUp>
  );
}

const styles = StyleSheet.create({
  content: { width: '70%', maxWidth: isTablet ? '50%' : undefined, alignItems: 'center' },
  card: {
    width: '100%',
    borderRadius: Style.BORDER_RADIUS_XL,
    backgroundColor: Style.WHITE_COLOR,
  },
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    marginTop: -BADGE_SIZE / 2,
    borderRadius: BADGE_SIZE / 2,
  },
  logo: { width: 0.7 * BADGE_SIZE, height: 0.7 * BADGE_SIZE },
  heading: {
    padding: Style.GUTTER,
    color: Style.BLACK_COLOR,
    fontSize: Style.FONT_SIZE_BIG,
    textAlign: 'center',
  },
  answers: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Style.MEDIUM_GREY_COLOR,
  },
  answer: {
    flex: 1,
    marginBottom: 0,
    marginHorizontal: 0,
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: Style.GUTTER,
    borderWidth: 0,
    backgroundColor: 'transparent',
  },
  answerContent: { flexDirection: 'column', gap: Style.GUTTER_SMALL },
  answerText: { color: Style.BLACK_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  later: { marginTop: Style.GUTTER },
});
