import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { dispatch, type RootState, store } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Loader } from '#/components/Loader';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { keyboard } from '#/platform/keyboard';
import { AuthenticationActions } from '#/session/authentication/actions';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { AuthenticationFlowRecord } from '#/session/authentication/types';
import { submitOrShowConsentPopup } from '#/session/consentPopup';
import { AuthenticationFieldNameEnum as FieldName, type FlowId } from '#/session/vocabulary';
import { getFlowEvents } from '#/signin/flowKinds';
import { AuthenticationButton } from '#/signin/frame/AuthenticationButton';
import { AuthenticationContentContainer } from '#/signin/frame/AuthenticationContentContainer';
import { useLandingScroll } from '#/signin/frame/LandingScrollContext';
import { LoadError } from '#/signin/frame/LoadError';
import { Style } from '#/theme/Style';
import { AuthenticationSteps } from './AuthenticationSteps';
import { FormValidator } from './FormValidator';
import { deactivateFields, updateField, updatePartitions } from './flowEdits';
import { useFlowNavigation } from './useFlowNavigation';

type Flow = AuthenticationFlowRecord;

interface AuthenticationFlowProps {
  componentId: string;
  flowId: FlowId;
  /** True while the store may still hold the record of an earlier visit. */
  isPreparing?: boolean;
  /** Runs after the last step and reports its own errors. */
  onSubmit(): unknown;
  onStepChange?(index: number): void;
}

const BUTTON_TEST_IDS = {
  [LABELS.next]: TestIDs.NEXT_BUTTON,
  [LABELS.skip]: TestIDs.SKIP_BUTTON,
  [LABELS.submit]: TestIDs.SUBMIT_BUTTON,
};

function getButtonLabel({ partitions, steps }: Flow, index: number) {
  if (index === steps.length - 1) return LABELS.submit;
  const partition = steps[index]?.partition;
  const isSkipped = partition?.minOptions === 0 && partitions[partition.mappingKey]?.length === 0;
  return isSkipped ? LABELS.skip : LABELS.next;
}

/** A required address or phone number can't be entered when its countries failed to load. */
function lacksCountries({ fields }: Flow): boolean {
  return [FieldName.ADDRESS_COUNTRY, FieldName.PHONE_COUNTRY_CODE].some(
    name => fields[name]?.required && !fields[name].dropdownOptions?.length,
  );
}

function saveStep({ flowId, fields, partitions, steps }: Flow, index: number): void {
  dispatch(
    AuthenticationActions.updateStep(
      steps[index]?.partition
        ? { flowId, step: 'partitions', data: partitions }
        : { flowId, step: 'fields', data: fields },
    ),
  );
}

/** The next visit starts from these values, and it may be another person's. */
function saveWithoutPasswords(flow: Flow | undefined): void {
  if (!flow) return;
  const { fields, flowId } = deactivateFields(flow, { clearPasswords: true });
  dispatch(AuthenticationActions.updateStep({ flowId, step: 'fields', data: fields }));
}

function recreateFlow({ config, flowId, provider, fields }: Flow): void {
  const genderOptions = fields[FieldName.GENDER_DROPDOWN]?.dropdownOptions;
  dispatch(AuthenticationActions.createFlow({ config, flowId, genderOptions, provider }));
}

/**
 * Walks the user through a flow's steps. Input goes into a local copy of the flow's record, which
 * is written to the store when a step is completed and when the screen closes.
 */
export function AuthenticationFlow({
  componentId,
  flowId,
  isPreparing = false,
  onSubmit,
  onStepChange,
}: AuthenticationFlowProps) {
  const record = useSelector((state: RootState) => AuthenticationSelectors.getFlow(state, flowId));
  const isFetching = useSelector(AuthenticationSelectors.getIsFlowFetching);
  const countries = useSelector(AuthenticationSelectors.getCountryList);
  const defaultCountry = useSelector(AuthenticationSelectors.getDefaultCountry);
  const { scrollToTop } = useLandingScroll();
  const [flow, setFlow] = useState<Flow>();
  const [stepIndex, setStepIndex] = useState(0);
  if (!flow && record && !isPreparing && !lacksCountries(record)) setFlow(record);

  const events = getFlowEvents(flowId);
  const edit = (change: (current: Flow) => Flow) => setFlow(current => current && change(current));
  const hideErrors = () => {
    keyboard.dismiss();
    edit(deactivateFields);
  };
  const goToStep = (index: number) => {
    setStepIndex(index);
    scrollToTop();
    onStepChange?.(index);
  };
  const handleBackStep = () => {
    hideErrors();
    AnalyticsManager.track(events.CLOSED, { buttonType: 'back' });
    goToStep(stepIndex - 1);
  };
  useFlowNavigation({
    componentId,
    flowId,
    onBackStep: stepIndex > 0 ? handleBackStep : undefined,
    onLeave: () => {
      keyboard.dismiss();
      AnalyticsManager.track(events.CLOSED, { buttonType: 'close' });
    },
  });

  const saveOnUnmount = useEffectEvent(() => saveWithoutPasswords(flow));
  useEffect(() => () => saveOnUnmount(), []);

  if (!flow) {
    if (record && !isPreparing && !isFetching)
      return <LoadError onRetry={() => recreateFlow(record)} />;
    return isPreparing || isFetching ? (
      <View style={styles.loader}>
        <Loader />
      </View>
    ) : null;
  }
  if (!flow.steps.length) return null;

  const isValid = !FormValidator.validateStep(flow, stepIndex).error;
  const buttonLabel = getButtonLabel(flow, stepIndex);
  const onNextOrSubmit = () => {
    // Read from the store: a second Enter may arrive before the next render.
    if (AuthenticationSelectors.getFlow(store.getState(), flowId)?.isSubmitting) return;
    hideErrors();
    if (!isValid) return;
    saveStep(flow, stepIndex);
    const isLastStep = buttonLabel === LABELS.submit;
    AnalyticsManager.track(events.BUTTON_NEXT_PRESSED, {
      buttonType: isLastStep ? LABELS.submit : LABELS.next,
    });
    if (isLastStep) submitOrShowConsentPopup({ flowId, onSubmit });
    else goToStep(stepIndex + 1);
  };

  return (
    <View>
      <AuthenticationSteps
        activeStepIndex={stepIndex}
        flow={flow}
        isValid={isValid}
        onBackStepPress={handleBackStep}
        onFieldChange={(fieldName, value, validationTrigger) =>
          edit(current =>
            updateField(
              current,
              { fieldName, value, validationTrigger },
              { countries, defaultCountry },
            ),
          )
        }
        onNextStepPress={onNextOrSubmit}
        onPartitionChange={(value, mappingKey, _isHeld, isSelected) =>
          edit(current => updatePartitions(current, mappingKey, value, isSelected))
        }
      />
      <AuthenticationContentContainer>
        <AuthenticationButton
          disabled={!isValid}
          loading={record?.isSubmitting}
          onPress={onNextOrSubmit}
          testID={BUTTON_TEST_IDS[buttonLabel]}
          text={getLabel(buttonLabel)}
        />
      </AuthenticationContentContainer>
    </View>
  );
}

const styles = StyleSheet.create({ loader: { height: 2.5 * Style.GUTTER_BIGGEST } });
