import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { SignupEvents } from '#/analytics/events';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { Loader } from '#/components/Loader';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import { dismissModal } from '#/navigation/navigate';
import { useAnnouncement } from '#/platform/announcement';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { keyboard } from '#/platform/keyboard';
import { AuthenticationActions } from '#/session/authentication/actions';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { ConsentPromptField, ConsentValue } from '#/session/authentication/types';
import type { ConsentPopupParams } from '#/session/consentPopup';
import { AuthenticationButton } from '#/signin/frame/AuthenticationButton';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ConsentRow } from './ConsentRow';

const MAX_WIDTH = 480;

const getIsFetching = (state: RootState) =>
  AuthenticationSelectors.getState(state).consentLabels.isFetching ||
  LanguageSelectors.getState(state).isFetching;

const fetchPrompt = () => void dispatch(AuthenticationActions.fetchConsentLabelsRequest());

const toFields = (fields: ConsentPromptField[] | null): ConsentPromptField[] =>
  Array.isArray(fields) ? fields.filter(field => typeof field?.fieldName === 'string') : [];

/** One entry per yes/no field; of two with the same name, the first counts. */
function getSwitches(fields: ConsentPromptField[], toggled: Map<string, boolean>): ConsentValue[] {
  return fields
    .filter(field => field.fieldType === 'BINARY_CHOICE')
    .filter(
      (field, index, all) =>
        all.findIndex(({ fieldName }) => fieldName === field.fieldName) === index,
    )
    .map(field => ({
      ...field,
      value: toggled.get(field.fieldName) ?? field.defaultValue === 'true',
    }));
}

/**
 * The consent prompt as a card over the current screen. Without `fields` it belongs to a flow: it
 * shows the store's prompt and stores the answers for the flow's request.
 */
export function ConsentPopUp({
  componentId,
  fields: givenFields,
  onClose,
  onSubmit,
}: ConsentPopupParams & { componentId: string }) {
  const fonts = useRealm()?.theme.fonts;
  const storedFields = useSelector(AuthenticationSelectors.getConsentLabels);
  const isFetching = useSelector(getIsFetching);
  const [toggled, setToggled] = useState(new Map<string, boolean>());
  const outcome = useRef<'submitted' | 'closed'>(undefined);

  const isFlowMode = givenFields === undefined;
  const fields = toFields(givenFields?.length ? givenFields : storedFields);
  const switches = getSwitches(fields, toggled);
  const canClose = isFlowMode || !fields.some(field => field.required);
  const canSubmit =
    fields.length > 0 && switches.every(({ required, value }) => value || !required);

  const onMount = useEffectEvent(() => {
    keyboard.dismiss();
    // The flow's own request may have failed.
    if (!fields.length && !isFetching) fetchPrompt();
  });
  // Also runs when a new root removes the pop-up, which must not leave the caller waiting.
  const onUnmount = useEffectEvent(() => {
    if (!outcome.current) dispatch(AppActions.update({ isApplicationModalVisible: false }));
    if (outcome.current !== 'submitted') onClose?.();
  });
  useEffect(() => {
    onMount();
    return () => onUnmount();
  }, []);

  const dismiss = () => {
    AnalyticsManager.track(SignupEvents.TERMS_CLOSED);
    dismissModal(componentId);
  };
  const close = () => {
    if (outcome.current || !canClose) return;
    outcome.current = 'closed';
    dismiss();
  };
  const submit = () => {
    if (outcome.current) return;
    outcome.current = 'submitted';
    const answers = switches.map(({ fieldName, value }) => ({
      answer: value,
      promptField: fieldName,
    }));
    if (isFlowMode)
      dispatch(
        AuthenticationActions.consentSubmit({
          values: switches,
          onSubmit: () => onSubmit(answers),
        }),
      );
    else onSubmit(answers);
    dismiss();
  };
  const toggle = ({ fieldName, required }: ConsentPromptField, value: boolean) => {
    setToggled(new Map(toggled).set(fieldName, value));
    if (required && value) AnalyticsManager.track(SignupEvents.TERMS_ACCEPTED, { id: fieldName });
  };
  useBackPress(close);

  const title = getLabel(LABELS.termsOfUse);
  const hasFailed = !isFetching && fields.length === 0;
  const error = hasFailed ? getLabel(LABELS.sorrySomethingWentWrong) : '';
  useAnnouncement(error, 'assertive');
  return (
    <View style={styles.backdrop}>
      <View
        aria-label={title}
        aria-modal
        onAccessibilityEscape={close}
        role="dialog"
        style={styles.card}
      >
        <View style={styles.header}>
          <QORText
            role="heading"
            style={[styles.title, { fontFamily: fonts?.secondaryBoldName }]}
            testID={TestIDs.TERMS_OF_USE_TEXT}
          >
            {title}
          </QORText>
          {canClose && (
            <Touchable
              accessibilityLabel={getLabel(LABELS.close)}
              onPress={close}
              style={styles.close}
              testID={TestIDs.CLOSE}
            >
              <Icon
                fill={Style.BLACK_COLOR}
                height={Style.FONT_SIZE}
                icon="Close"
                width={Style.FONT_SIZE}
              />
            </Touchable>
          )}
        </View>
        {isFetching || hasFailed ? (
          <View style={styles.placeholder}>
            {isFetching ? (
              <Loader />
            ) : (
              <QORText role="alert" style={[styles.error, { fontFamily: fonts?.secondaryName }]}>
                {error}
              </QORText>
            )}
          </View>
        ) : (
          <ScrollView
            contentContainerStyle={styles.padded}
            style={styles.list}
            testID={TestIDs.CONSENT_CONTAINER}
          >
            {fields.map((field, index) => (
              <ConsentRow
                componentId={componentId}
                field={field}
                hasSeparator={index > 0}
                // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat, and the order is fixed.
                key={index}
                onChange={value => toggle(field, value)}
                value={switches.find(({ fieldName }) => fieldName === field.fieldName)?.value}
              />
            ))}
          </ScrollView>
        )}
        <View style={[styles.padded, styles.footer]}>
          {hasFailed ? (
            <AuthenticationButton
              onPress={fetchPrompt}
              testID={TestIDs.RETRY_BUTTON}
              text={getLabel(LABELS.retryButton)}
            />
          ) : (
            <AuthenticationButton
              disabled={!canSubmit}
              onPress={submit}
              style={!canSubmit && styles.disabled}
              testID={TestIDs.CONSENT_SUBMIT_BUTTON}
              text={getLabel(LABELS.submit)}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '90%',
    maxWidth: MAX_WIDTH,
    maxHeight: '70%',
    borderRadius: Style.BORDER_RADIUS_L,
    backgroundColor: Style.WHITE_COLOR,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingStart: Style.GUTTER,
    paddingEnd: Style.GUTTER_X_SMALL,
    paddingTop: Style.GUTTER_X_SMALL,
  },
  title: { flexShrink: 1, color: Style.BLACK_COLOR, fontSize: Style.FONT_SIZE_TITLE },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  list: { flexGrow: 0 },
  padded: { paddingHorizontal: Style.GUTTER },
  placeholder: {
    height: Style.GUTTER_BIGGEST,
    justifyContent: 'center',
    paddingHorizontal: Style.GUTTER,
  },
  error: { color: Style.BLACK_COLOR, fontSize: Style.FONT_SIZE_SMALL, textAlign: 'center' },
  footer: { paddingTop: Style.GUTTER_SMALL, paddingBottom: Style.GUTTER_X_SMALL },
  /** The default disabled colours are made for dark screens. */
  disabled: { backgroundColor: Style.LIGHT_GREY_COLOR, borderColor: Style.LIGHT_GREY_COLOR },
});
