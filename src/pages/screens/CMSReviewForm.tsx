import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useDispatch, useSelector } from 'react-redux';
import { isIos } from '#/base/deviceType';
import type { AppDispatch } from '#/base/store';
import { ButtonIcon } from '#/browse/buttons/ButtonIcon';
import { StyledButton } from '#/components/StyledButton';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { asText } from '#/lib/untrusted';
import { dismissModal } from '#/navigation/navigate';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { keyboard } from '#/platform/keyboard';
import { useKeyboardCover } from '#/platform/keyboard/useKeyboardCover';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import type { Token } from '#/uikit/elements/types';
import { MappedReviewForm } from '#/uikit/reviews/MappedReviewForm';
import type { ReviewFormState } from '#/uikit/reviews/reviewFormState';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import { getBuiltElements } from '../composed/builtElements';
import { toButtonType } from '../composed/buttons/ComposedButton';
import type { ComposedButtonProps } from '../composed/buttons/types';
import { paddedContentColumn } from '../composed/contentColumn';
import { getPageText } from '../composed/getPageText';
import { ButtonActionType } from '../engine/vocabulary';
import { submitReview } from '../handlers/contentHandlers';
import { reviewFormOptions } from './reviewFormOptions';

type CMSReviewFormProps = ComponentProps<typeof MappedReviewForm> & {
  componentId: string;
  /** The page that the form belongs to. */
  id?: ContentId;
  type: string;
  tokens?: Token[];
  /** The review as last sent, if the API refused it. */
  rejectedFormData?: Record<string, unknown>;
  onOpenChange?: (isOpen: boolean) => void;
};

const FADE_DURATION = 200;
const FADE = { transitionProperty: 'opacity', transitionDuration: FADE_DURATION } as const;
const BUTTON_SIZE = 44;

function findSubmitButton(buttonActions: ReactNode) {
  const [list] = getBuiltElements<{ buttons: ReactNode }>(buttonActions);
  return getBuiltElements<ComposedButtonProps>(list?.props.buttons).find(
    ({ props }) => props.action?.type === ButtonActionType.REVIEW_FORM_SUBMIT,
  )?.props;
}

/** Closing is final. `close` returns false if the form is closing already. */
function useFadeOut(componentId: string) {
  const [isClosing, setIsClosing] = useState(false);
  const hasClosed = useRef(false);
  useEffect(() => {
    if (!isClosing) return undefined;
    const timer = setTimeout(() => dismissModal(componentId), FADE_DURATION);
    return () => clearTimeout(timer);
  }, [componentId, isClosing]);

  const close = (): boolean => {
    if (hasClosed.current) return false;
    hasClosed.current = true;
    keyboard.dismiss();
    setIsClosing(true);
    return true;
  };
  return { close, isClosing };
}

/** The modal in which the user writes a review. The page reports the outcome. */
export function CMSReviewForm(props: CMSReviewFormProps) {
  const { buttonActions, componentId, id, type, tokens, style, ...rest } = props;
  const { rejectedFormData: rejected, onOpenChange, ...formProps } = rest;
  const dispatch = useDispatch<AppDispatch>();
  const { fonts } = useTheme();
  const backgroundColor = useBackgroundColor();
  const profile = useSelector(UserProfileSelector.getCurrentUserProfile);
  const [storedName] = useState(asText(profile?.preferences?.reviewFormDisplayName) ?? '');
  const [defaults] = useState({
    username: asText(rejected?.['displayName']) ?? storedName,
    comment: asText(rejected?.['review']) ?? '',
    rating: Number(rejected?.['rating']) || 0,
  });
  const [form, setForm] = useState<ReviewFormState>();

  const { close, isClosing } = useFadeOut(componentId);
  useBackPress(close);
  useEffect(() => {
    onOpenChange?.(true);
    return () => onOpenChange?.(false);
  }, [onOpenChange]);

  const { top, bottom } = useSafeAreaInsets();
  const screen = useRef<ViewInstance>(null);
  const cover = useKeyboardCover(screen);
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: cover.get() }));

  const button = findSubmitButton(buttonActions);
  const submit = () => {
    const { metadata, url } = (button?.action?.data ?? {}) as {
      metadata?: Record<string, unknown>;
      url?: string;
    };
    const review = { ...defaults, ...form?.data, metadata };
    if (!form?.canSubmit(review) || !close()) return;
    submitReview({ id, type })({ url, formData: form.transformToPayload(review) });
    if (!profile || review.username === storedName) return;
    dispatch(
      UserProfileActions.updateProfileRequest({
        avatar: profile.avatar,
        displayName: profile.displayName,
        id: profile.profileId,
        type: profile.type,
        preferences: { reviewFormDisplayName: review.username },
      }),
    );
  };

  return (
    <View ref={screen} style={[styles.fill, { backgroundColor }]} testID="REVIEW_FORM_SCREEN">
      <Animated.View style={[styles.fill, aboveKeyboard]}>
        <ScrollView
          contentContainerStyle={[
            paddedContentColumn,
            { paddingTop: top || Style.GUTTER, paddingBottom: bottom + Style.GUTTER },
          ]}
          keyboardDismissMode={isIos ? 'interactive' : 'none'}
          keyboardShouldPersistTaps="handled"
        >
          <View style={styles.titleBar}>
            <QORText
              allowTextTransform
              role="heading"
              style={[styles.title, { fontFamily: fonts.primaryName }]}
            >
              {getPageText({ label: LABELS.reviewFormTitle, tokens })}
            </QORText>
            <ButtonIcon
              accessibilityLabel={getLabel(LABELS.close)}
              height={Style.FONT_SIZE}
              icon="Close"
              onPress={close}
              style={styles.close}
              width={Style.FONT_SIZE}
            />
          </View>
          <Animated.View
            style={[styles.body, style as ViewStyle, FADE, { opacity: isClosing ? 0 : 1 }]}
          >
            <MappedReviewForm
              {...formProps}
              // A refused review can be sent again as it is, and the name may be what was refused.
              {...(rejected && { shouldDisableIfFormModified: false })}
              defaultReviewData={defaults}
              setFormState={setForm}
              shouldHideUsernameField={Boolean(storedName) && !rejected}
              showReviewForm
            />
            {button && (
              <StyledButton
                disabled={form?.disabled !== false}
                onPress={submit}
                testID={button.testID}
                text={getPageText(button)}
                type={toButtonType(button.type)}
              />
            )}
          </Animated.View>
        </ScrollView>
      </Animated.View>
    </View>
  );
}

CMSReviewForm.options = reviewFormOptions;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  titleBar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: Style.GUTTER,
    paddingStart: BUTTON_SIZE,
  },
  title: {
    flex: 1,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  close: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { gap: Style.GUTTER },
});
