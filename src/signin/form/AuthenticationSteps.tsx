import { View } from 'react-native';
import { FadeAnimation } from '#/components/animations/FadeAnimation';
import type { AuthenticationFlowRecord } from '#/session/authentication/types';
import { AuthenticationStepPaginationPosition as Position } from '#/session/vocabulary';
import type { OnFieldChange } from '#/signin/fields/types';
import { type OnPartitionChange, PartitionSelect } from '#/signin/partitions/PartitionSelect';
import { AuthenticationForm } from './AuthenticationForm';
import { StepMarkers } from './StepMarkers';

interface AuthenticationStepsProps {
  flow: AuthenticationFlowRecord;
  activeStepIndex: number;
  isValid: boolean;
  onFieldChange: OnFieldChange;
  onPartitionChange: OnPartitionChange;
  onBackStepPress(): void;
  onNextStepPress(): void;
}

const FADE = 300;

/** The active step of a flow, with the step markers. */
export function AuthenticationSteps({
  flow,
  activeStepIndex,
  isValid,
  onFieldChange,
  onPartitionChange,
  ...presses
}: AuthenticationStepsProps) {
  const step = flow.steps[activeStepIndex];
  if (!step) return null;
  const { fields, partition, stepPaginationPosition } = step;
  const markers = (
    <StepMarkers {...presses} activeStepIndex={activeStepIndex} count={flow.steps.length} />
  );
  return (
    <View>
      {stepPaginationPosition === Position.TOP && markers}
      <FadeAnimation
        duration={FADE}
        key={activeStepIndex}
        skipInitialAnimation={flow.steps.length === 1}
      >
        {partition && (
          <PartitionSelect
            name={partition.name}
            onChange={onPartitionChange}
            value={flow.partitions[partition.mappingKey]}
          />
        )}
        {fields && (
          <AuthenticationForm
            fieldNameArray={fields}
            fields={flow.fields}
            onChange={onFieldChange}
            onSubmit={isValid ? presses.onNextStepPress : undefined}
          />
        )}
      </FadeAnimation>
      {stepPaginationPosition === Position.BOTTOM && markers}
    </View>
  );
}
