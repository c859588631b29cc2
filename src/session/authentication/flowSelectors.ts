import type { RootState } from '#/base/store';
import { getInternationalPhoneNumber } from '#/session/fields/getInternationalPhoneNumber';
import { AuthenticationFieldNameEnum as FieldName, type FlowId } from '#/session/vocabulary';
import type { AuthenticationFlowRecord } from './types';

export function getFlow(
  state: RootState,
  flowId: FlowId | undefined,
): AuthenticationFlowRecord | undefined {
  return flowId ? state.authentication.flows[flowId] : undefined;
}

export function getField(state: RootState, flowId: FlowId | undefined, fieldName: string) {
  return getFlow(state, flowId)?.fields[fieldName];
}

export function getFieldValue(state: RootState, flowId: FlowId | undefined, fieldName: string) {
  return getField(state, flowId, fieldName)?.value;
}

/** The free-text value when "other" is selected. */
export function getGender(state: RootState, flowId: FlowId | undefined): string | undefined {
  const choice = getFieldValue(state, flowId, FieldName.GENDER_DROPDOWN);
  return choice === 'other' ? getFieldValue(state, flowId, FieldName.GENDER_TEXT) : choice;
}

/** The entered number, prefixed with the selected country's calling code. */
export function getPhoneNumber(state: RootState, flowId: FlowId | undefined): string | undefined {
  const number = getFieldValue(state, flowId, FieldName.PHONE_NUMBER);
  const country = getFieldValue(state, flowId, FieldName.PHONE_COUNTRY_CODE);
  return number && country ? getInternationalPhoneNumber(country, number) : undefined;
}

export function getAllSelectedPartitions(state: RootState, flowId: FlowId | undefined) {
  return getFlow(state, flowId)?.partitions;
}

export function getConsentAnswers(state: RootState) {
  return state.authentication.consentLabels.values.map(({ value, fieldName }) => ({
    answer: value,
    promptField: fieldName,
  }));
}
