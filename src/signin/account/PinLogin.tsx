/*
 * Takes a six-character code, sends it as soon as it is complete and shows the result. The
 * request's callback leads to `outcome`, and effects react to that: a failure makes the input
 * signal an error, a success shows a message and returns to the root after a delay. Whether a
 * request is running comes from the store, while the outcome is local, so the two can change in
 * separate renders.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isIos, isTablet } from '#/base/deviceType';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { AboveKeyboard } from '#/components/AboveKeyboard';
import { ContentLoader } from '#/components/ContentLoader';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { useAnnouncement } from '#/platform/announcement';
import { keyboard } from '#/platform/keyboard';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { AccountActions } from '#/profiles/account/actions';
import { AccountSelectors } from '#/profiles/account/selectors';
import { rejectPin } from '#/profiles/pin/askForPin';
import { PinInput, type PinInputHandle } from '#/profiles/pin/PinInput';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

const CODE_LENGTH = 6;
const TABLET_ICON_SIZE = 250;
/**
 * Milliseconds for which the success message stays on screen.
 */
const CLOSE_DELAY = 2000;

/**
 * pinLogin can be absent from the state; the comparison turns that into false.
 */
const getIsFetching = (state: RootState) =>
  AccountSelectors.getState(state).pinLogin?.isFetching === true;

/**
 * Only an alert hands its text to the announcement. The hook is still called for a heading, with
 * an empty text, because hooks can't be conditional.
 */
function Message({ label, role }: { label: string; role: 'heading' | 'alert' }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const text = getLabel(label);
  useAnnouncement(role === 'alert' ? text : '');
  return (
    <QORText role={role} style={[styles.message, { fontFamily }]}>
      {text}
    </QORText>
  );
}

/** Includes the top bar. */
const SPACE_ABOVE = Style.NAVI_BAR_HEIGHT + (isTablet ? Style.GUTTER_BIGGEST : Style.GUTTER);

/** Signs a TV in to this account with the code that the TV shows. */
export function PinLoginScreen({ componentId }: { componentId: string }) {
  const isFetching = useSelector(getIsFetching);
  const { top } = useSafeAreaInsets();
  // Follows rotation and resizing. On a phone with a height of 840, the icon below measures 140.
  const { height } = useWindowDimensions();
  // Small enough on a phone to keep the boxes above the keyboard.
  const iconSize = isTablet ? TABLET_ICON_SIZE : height / 6;
  const [outcome, setOutcome] = useState<'success' | 'failure'>();
  const input = useRef<PinInputHandle>(null);

  // The loader unmounts the input, so it can only shake once it is back.
  useEffect(() => {
    // While the loader shows, the ref is null and the call would be lost. The effect runs again
    // when isFetching turns false, by which time the input is mounted and its ref set.
    if (outcome === 'failure' && !isFetching) input.current?.handleError();
  }, [outcome, isFetching]);

  // The cleanup stops the timer if the user leaves during the delay, as a late pop would act on a
  // stack they have already moved on from.
  useEffect(() => {
    if (outcome !== 'success') return undefined;
    const timer = setTimeout(() => NavigationWrapper.popToRoot(componentId), CLOSE_DELAY);
    return () => clearTimeout(timer);
  }, [outcome, componentId]);

  // With no dependencies, the cleanup waits until the screen unmounts.
  useEffect(() => () => keyboard.dismiss(), []);

  const handleChange = (pin: string) => {
    // Partial input arrives here too: '47004' is ignored, '470047' is sent without a further
    // press.
    if (pin.length !== CODE_LENGTH) return;
    // Forgets the previous result. An old 'failure' would otherwise trigger the error effect again
    // as soon as fetching ended, whatever the new answer was.
    setOutcome(undefined);
    const callback = (succeeded: boolean, error?: unknown) => {
      if (succeeded) setOutcome('success');
      else rejectPin(error, () => setOutcome('failure'));
    };
    dispatch(AccountActions.pinLoginRequest({ pin, callback }));
  };

  // Replaces the form, so no other code can be entered during the closing delay. It stands after
  // the hooks, which have to run on every render.
  if (outcome === 'success') {
    return (
      <View style={styles.success} testID={TestIDs.PIN_LOGIN_SUCCESS}>
        <Icon fill={Style.TEXT_COLOR} height={110} icon="Success" width={110} />
        <Message label={LABELS.altAuthSuccess} role="alert" />
      </View>
    );
  }
  return (
    <ContentLoader data isLoading={isFetching} loaderStyle={styles.loader}>
      <AboveKeyboard>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={[styles.content, { paddingTop: top + SPACE_ABOVE }]}
          keyboardShouldPersistTaps="handled"
        >
          <Icon fill={Style.TEXT_COLOR} height={iconSize} icon="TvLogin" width={iconSize} />
          <View style={styles.form}>
            <Message label={LABELS.enterCodeTv} role="heading" />
            <PinInput
              hideKeyboardOnEndEditing
              onChange={handleChange}
              pinLength={CODE_LENGTH}
              ref={input}
              style={styles.boxes}
              useFullKeyboard={isIos && isTablet}
            />
          </View>
        </ScrollView>
      </AboveKeyboard>
    </ContentLoader>
  );
}

/**
 * The same screen inside the common wrapper; the tests render the bare PinLoginScreen instead.
 */
export const PinLogin = withScreenWrapper(PinLoginScreen, { testID: TestIDs.PIN_LOGIN_SCREEN });

/**
 * A tablet puts the icon beside the form and a phone puts it above, so columnGap takes effect in
 * the first case and rowGap in the second.
 */
const styles = StyleSheet.create({
  content: {
    flexDirection: isTablet ? 'row' : 'column',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: Style.GUTTER_BIG,
    rowGap: Style.GUTTER,
    padding: Style.GUTTER,
  },
  form: { flexShrink: 1, alignItems: isTablet ? 'flex-start' : 'center', gap: Style.GUTTER },
  boxes: {
    flexDirection: 'row',
    justifyContent: 'center',
    // Cancels the outer boxes' margins, to align them with the text in both directions.
    marginHorizontal: isTablet ? -6 : 0,
  },
  message: { color: Style.TEXT_COLOR, fontSize: Style.FONT_SIZE_TITLE, textAlign: 'center' },
  success: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Style.GUTTER,
    paddingHorizontal: Style.GUTTER_BIGGER,
  },
  loader: { zIndex: 0 },
});
