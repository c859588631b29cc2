import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PromoEvents } from '#/analytics/events';
import { isTablet } from '#/base/deviceType';
import type { RootState } from '#/base/store';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { PromoActions } from '#/flows/promo/actions';
import type { PromoLink, PromoState } from '#/flows/promo/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { dismissOverlay } from '#/navigation/overlays';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { POP_UP_DURATION, PopUp } from '../PopUp';
import { followPromoLink } from './followPromoLink';

const getPromo = (state: RootState): PromoState => state.data.promo;

const getLink = ({ link }: PromoState): PromoLink => Object(link);

/**
 * Image and title link to the same target as the button; only the button is exposed to screen
 * readers.
 */
function Headline({ promo, onPress }: { promo: PromoState; onPress: () => void }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <Pressable accessible={false} onPress={onPress} style={styles.headline} tabIndex={-1}>
      {!!promo.image && <AnimatedImage source={{ uri: promo.image }} style={styles.image} />}
      {!!promo.title && (
        <QORText allowTextTransform role="heading" style={[styles.title, { fontFamily }]}>
          {promo.title}
        </QORText>
      )}
    </Pressable>
  );
}

function Description({ text }: { text: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <ScrollView
      style={{ flexGrow: 0, maxHeight: Style.DEVICE_HEIGHT / (isTablet ? 5 : 4) }}
      tabIndex={0}
    >
      <QORText style={[styles.description, { fontFamily }]}>{text}</QORText>
    </ScrollView>
  );
}

/** A promo from the API. Stays open until the user opens its link or dismisses it. */
export function PromoPopup({ componentId }: { componentId: string }) {
  const promo = useSelector(getPromo);
  const { progress, leave } = useOverlayTransition(POP_UP_DURATION);
  const { id } = promo;
  const link = getLink(promo);

  const trackView = useEffectEvent(() => {
    AnalyticsManager.track(PromoEvents.VIEW, {
      id,
      contentId: link.contentLink?.contentId,
      contentType: link.contentLink?.type,
      linkDestination: link.linkUrl,
      title: promo.title,
    });
  });
  useEffect(() => trackView(), []);

  // If the promo is cleared (e.g. on a user change), the overlay must not keep blocking the screens
  // below.
  const giveUp = useEffectEvent(() => leave(() => dismissOverlay(componentId)));
  useEffect(() => {
    if (!id) giveUp();
  }, [id]);

  function respond(onDone: () => void) {
    if (!id) return;
    leave(() => {
      dismissOverlay(componentId);
      dispatch(PromoActions.sendUserResponse({ id }));
      onDone();
    });
  }
  const openLink = () =>
    respond(() => {
      followPromoLink(link);
      AnalyticsManager.track(PromoEvents.CLICK, { id });
    });
  const dismiss = () => respond(() => AnalyticsManager.track(PromoEvents.DISMISS, { id }));

  useBackPress(dismiss);

  if (!id) return null;
  return (
    <PopUp
      label={promo.title || promo.description || promo.cta}
      progress={progress}
      style={styles.card}
      testID={TestIDs.PROMO_POP_UP_SCREEN}
    >
      <Headline onPress={openLink} promo={promo} />
      {!!promo.description && <Description text={promo.description} />}
      <View style={styles.buttons}>
        {Object.keys(link).length > 0 && (
          <Button
            onPress={openLink}
            style={styles.button}
            text={promo.cta}
            textStyle={styles.caption}
            type={ButtonType.PRIMARY}
          />
        )}
        <Button
          onPress={dismiss}
          // The default white focus ring would be invisible here.
          style={[styles.button, styles.dismiss, { outlineColor: Style.BLACK_COLOR }]}
          text={getLabel(LABELS.dismiss)}
          textStyle={[styles.caption, styles.dismissCaption]}
        />
      </View>
    </PopUp>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: isTablet ? '50%' : 420,
    maxHeight: '90%',
    overflow: 'hidden',
    borderRadius: Style.PADDING / 2,
    backgroundColor: Style.WHITE_COLOR,
  },
  /** In a short window the headline is clipped instead of the buttons. */
  headline: { flexShrink: 1, overflow: 'hidden' },
  image: { width: '100%', aspectRatio: 1.5 },
  title: {
    paddingHorizontal: 1.5 * Style.GUTTER,
    paddingTop: Style.GUTTER,
    paddingBottom: Style.GUTTER_SMALL,
    color: Style.BLACK_COLOR,
    fontSize: 1.2 * Style.FONT_SIZE_TITLE,
  },
  description: {
    paddingHorizontal: 1.5 * Style.GUTTER,
    paddingTop: Style.GUTTER_SMALL,
    paddingBottom: Style.GUTTER,
    color: Style.BLACK_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 1.45 * Style.FONT_SIZE,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap' },
  /** Half the row; a longer caption wraps each button onto its own row. */
  button: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: '50%',
    minHeight: 56,
    marginBottom: 0,
    marginHorizontal: 0,
    paddingHorizontal: 0,
    borderWidth: 0,
    borderRadius: 0,
  },
  dismiss: { backgroundColor: Style.DISABLED_BUTTON_COLOR },
  caption: { fontSize: Style.FONT_SIZE, letterSpacing: 1 },
  dismissCaption: { color: Style.BLACK_COLOR },
});
