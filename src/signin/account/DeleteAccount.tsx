/*
 * Shows a modal dialog with two steps: a warning, then a confirmation whose switch must be on
 * before the account can be deleted. DeleteAccount holds the step, the consent and the progress,
 * and the small components above it draw them. After a successful request it silences the expiry
 * alert, removes the downloads, closes the modal and signs out, in this order. After a failed one
 * it shows an alert and stays in the confirmation step with the downloads untouched.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { AccountEvents, LogoutEvents } from '#/analytics/events';
import { isIos } from '#/base/deviceType';
import { PlayerStateSelectors } from '#/base/state/player/selectors';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Markdown } from '#/components/markdown/Markdown';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { DownloadManager } from '#/downloads/DownloadManager';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { dismissModal } from '#/navigation/navigate';
import { useAnnouncement } from '#/platform/announcement';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { dialog } from '#/platform/dialog';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { textDirection } from '#/platform/textDirection';
import { AccountActions } from '#/profiles/account/actions';
import { Switch } from '#/profiles/preferences/Switch';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { session } from '#/session/session';
import { AuthenticationButton } from '#/signin/frame/AuthenticationButton';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

/**
 * The order here is the order of the dots. Step derives from the list, but the render below tells
 * only 'warning' from the rest, so a third step would need its own branch there.
 */
const STEPS = ['warning', 'confirmation'] as const;
type Step = (typeof STEPS)[number];

/**
 * Defined outside the component, so useSelector gets the same function on every render. It selects
 * a single value, so other changes to the player state don't render the dialog again.
 */
const getIsMiniBarVisible = (state: RootState) =>
  PlayerStateSelectors.getState(state).isMiniBarVisible;

/**
 * Turns the action's callback into a promise that confirm can await. A refused deletion arrives as
 * false and not as a rejection, and the promise stays pending until the callback is called.
 */
const requestDeletion = () =>
  new Promise<boolean>(callback => dispatch(AccountActions.deleteAccountRequest({ callback })));

function Warning({ componentId }: { componentId: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const appName = DependencyManager.getInstance()?.appSettings.displayName ?? '';
  return (
    <View testID={TestIDs.DELETE_ACCOUNT_DESCRIPTION}>
      <Markdown
        componentId={componentId}
        style={{ paragraph: { ...styles.information, fontFamily } }}
        useNativeOSBrowser
      >
        {getLabel(LABELS.deleteAccountDescription, { appName })}
      </Markdown>
    </View>
  );
}

/**
 * A controlled component: the switch shows `value` and reports changes through onChange, so the
 * consent lives in the parent, which needs it to enable the button. The label serves twice, as the
 * visible text and as the switch's accessible name, because the two are separate elements.
 */
function Confirmation({ value, onChange }: { value: boolean; onChange(value: boolean): void }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const label = getLabel(LABELS.deleteAccountUnderstand);
  return (
    <>
      <QORText
        style={[styles.information, { fontFamily }]}
        testID={TestIDs.DELETE_ACCOUNT_IRREVERSIBLE_DESCRIPTION}
      >
        {getLabel(LABELS.deleteAccountIrreversible)}
      </QORText>
      <View style={styles.switchRow}>
        <QORText style={[styles.switchLabel, { fontFamily }]}>{label}</QORText>
        <Switch
          accessibilityLabel={label}
          forceRTL={isIos && textDirection.isRTL}
          onValueChange={onChange}
          style={styles.switch}
          testID={TestIDs.DELETE_ACCOUNT_IRREVERSIBLE}
          value={value}
        />
      </View>
    </>
  );
}

/**
 * The dot of the current step gets a larger size and the realm's primary colour, while the other
 * keeps the base style.
 */
function StepDots({ current }: { current: Step }) {
  const backgroundColor = useRealm()?.theme.colors.primary;
  return (
    <View style={styles.dots}>
      {STEPS.map(step => (
        <View
          key={step}
          style={[styles.dot, step === current && [styles.activeDot, { backgroundColor }]]}
        />
      ))}
    </View>
  );
}

/** Deletes the account after a warning and an explicit confirmation, then signs out. */
export function DeleteAccount({ componentId }: { componentId: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const isMiniBarVisible = useSelector(getIsMiniBarVisible);
  const isLow = useIsLowWindow();
  // Only moves forward: nothing sets it back to 'warning', so the confirmation ends by cancelling
  // or deleting.
  const [step, setStep] = useState<Step>('warning');
  const [isAccepted, setAccepted] = useState(false);
  // Drives what the buttons show, while the ref below guards the handlers.
  const [isDeleting, setDeleting] = useState(false);
  // State alone would let through two presses in one frame.
  const confirmPressed = useRef(false);

  const next = () => {
    setStep('confirmation');
    AnalyticsManager.track(AccountEvents.DELETE_NEXT);
  };
  const close = () => {
    // Cancel is disabled during a deletion, but the back press and the accessibility escape also
    // end up here. The dialog has to stay open until the result is known, as a failure lets the
    // user try again in it.
    if (confirmPressed.current) return;
    dismissModal(componentId, { withBackwardsNavigation: true });
    AnalyticsManager.track(AccountEvents.DELETE_CANCELLED);
  };
  // Runs when the switch is turned off as well, so the event carries the new value.
  const accept = (value: boolean) => {
    setAccepted(value);
    AnalyticsManager.track(AccountEvents.DELETE_CONSENT, { ACCEPT_IRREVERSIBLE: value });
  };
  // Takes the lock, sends the request, then either releases the lock or cleans up and signs out.
  // After a success the lock stays taken, so from then on neither another press nor close has an
  // effect.
  const confirm = async () => {
    if (confirmPressed.current) return;
    confirmPressed.current = true;
    setDeleting(true);
    if (!(await requestDeletion())) {
      // Both have to be reset: with the ref still set, the button would look ready, but confirm
      // and close would return at once.
      confirmPressed.current = false;
      setDeleting(false);
      dialog.alert({
        title: getLabel(LABELS.sorrySomethingWentWrong),
        buttons: [{ text: uppercase(getLabel(LABELS.ok)) }],
      });
      return;
    }
    // Releasing a download is a request, which the deleted account's token no longer passes.
    AuthenticationManager.suppressExpiryAlert();
    // Only now: a failed deletion must not cost the user their downloads.
    await DownloadManager.deleteAll();
    // That rejection may already have started the sign-out, which replaces the root.
    if (getScreenPosition(componentId).isInModal) dismissModal(componentId);
    // Not awaited, so the event below is tracked without waiting for the sign-out to finish. It is
    // reached only after the account was deleted, unlike DELETE_CONSENT, which only records the
    // switch.
    void session.logout(LogoutEvents.USER_REQUESTED);
    AnalyticsManager.track(AccountEvents.DELETE_CONFIRMED);
  };
  useBackPress(close);

  // One flag picks the title, the content, the handler and the test ids, so both steps share one
  // card and one main button.
  const isWarning = step === 'warning';
  const title = getLabel(isWarning ? LABELS.areYouSure : LABELS.confirmDeleteAccount);
  // The text is empty in the first step and becomes the title in the second, which replaces the
  // content without opening another screen.
  useAnnouncement(isWarning ? '' : title);
  return (
    <View style={[styles.backdrop, isMiniBarVisible && styles.aboveMiniBar]}>
      <View
        aria-label={title}
        aria-modal
        onAccessibilityEscape={close}
        role="dialog"
        style={styles.card}
        testID={TestIDs.DELETE_ACCOUNT_SCREEN}
      >
        <ScrollView alwaysBounceVertical={false} style={[styles.content, !isLow && styles.steady]}>
          <QORText
            aria-live="polite"
            role="heading"
            style={[styles.title, { fontFamily }]}
            testID={
              isWarning ? TestIDs.DELETE_ACCOUNT_HEADER_TITLE : TestIDs.DELETE_ACCOUNT_CONFIRM_TITLE
            }
          >
            {title}
          </QORText>
          {isWarning ? (
            <Warning componentId={componentId} />
          ) : (
            <Confirmation onChange={accept} value={isAccepted} />
          )}
        </ScrollView>
        <StepDots current={step} />
        <AuthenticationButton
          disabled={!isWarning && !isAccepted}
          loading={isDeleting}
          onPress={isWarning ? next : confirm}
          testID={isWarning ? TestIDs.NEXT_BUTTON : TestIDs.CONFIRM_BUTTON}
          text={getLabel(isWarning ? LABELS.next : LABELS.confirm)}
        />
        <AuthenticationButton
          disabled={isDeleting}
          onPress={close}
          testID={TestIDs.CANCEL_BUTTON}
          text={getLabel(LABELS.cancel)}
          type={ButtonType.SECONDARY}
        />
      </View>
    </View>
  );
}

/**
 * Later entries of a style array win, which the dots rely on: activeDot's 10 by 10 overrides the 8
 * by 8 of dot. The card takes the full width up to 400 and may shrink in height; its ScrollView
 * then scrolls while the buttons stay outside the scrolled part. `steady` is left out in a low
 * window, where a minimum of 180 would take up too much of the height.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Style.GUTTER,
    paddingVertical: Style.GUTTER_BIG,
  },
  aboveMiniBar: { marginBottom: Style.MINI_BAR_HEIGHT },
  card: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 400,
    paddingHorizontal: Style.GUTTER,
    paddingTop: Style.GUTTER_BIG,
    paddingBottom: Style.GUTTER,
    borderRadius: Style.BORDER_RADIUS_XL,
    backgroundColor: Style.DARK_GREY_COLOR,
  },
  content: { flexGrow: 0 },
  /** Tall enough for either step, so that the buttons stay in place. */
  steady: { minHeight: 180 },
  title: {
    marginBottom: Style.GUTTER,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  information: {
    color: Style.GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    lineHeight: 1.5 * Style.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  switchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Style.GUTTER,
    minHeight: 44,
    marginTop: Style.GUTTER,
    paddingHorizontal: Style.GUTTER_XX_SMALL,
  },
  switchLabel: { flexShrink: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  switch: { alignSelf: 'center' },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginVertical: Style.GUTTER,
  },
  dot: { width: 8, height: 8, borderRadius: 5, backgroundColor: Style.MEDIUM_GREY_COLOR },
  activeDot: { width: 10, height: 10 },
});
