import type { RootState } from '#/base/store';
import { sanitizeObject } from '#/lib/sanitizeObject';
import { AuthenticationFieldNameEnum as FieldName, type FlowId } from '#/session/vocabulary';
import {
  getAllSelectedPartitions,
  getConsentAnswers,
  getFieldValue,
  getFlow,
  getGender,
  getPhoneNumber,
} from './flowSelectors';

const ADDRESS_FIELDS: string[] = [
  FieldName.ADDRESS_COUNTRY,
  FieldName.ADDRESS_STATE,
  FieldName.ADDRESS_LINE_1,
  FieldName.ADDRESS_POST_CODE,
];
const CREDENTIAL_FIELDS: string[] = [
  FieldName.EMAIL,
  FieldName.PASSWORD,
  FieldName.PASSWORD_CONFIRM,
];

/** Request body of an email sign-in with the first-party identity service. */
export function getIdLoginRequestParams(state: RootState, flowId: FlowId | undefined) {
  if (!flowId) throw new Error('getIdLoginRequestParams: missingFlowId');
  const { email, password } = readCredentials(state, flowId);
  return { id: email, secret: password };
}

export function getFirebaseIdLoginRequestParams(state: RootState, flowId: FlowId | undefined) {
  if (!flowId) throw new Error('getFirebaseIdLoginRequestParams: missingFlowId');
  const { email, password } = readCredentials(state, flowId);
  return { password, username: email };
}

/**
 * Request body of a registration with the first-party identity service; empty fields are omitted.
 */
export function getIdRegisterRequestParams(state: RootState, flowId: FlowId | undefined) {
  if (!flowId) throw new Error('missingFlowId: getIdRegisterRequestParams');
  const metaFields = Object.keys(getFlow(state, flowId)?.fields ?? {})
    .filter(name => !ADDRESS_FIELDS.includes(name) && !CREDENTIAL_FIELDS.includes(name))
    .map(name => readMetaField(state, flowId, name));
  const address = ADDRESS_FIELDS.map(name => [name, getFieldValue(state, flowId, name)]);

  return sanitizeObject({
    email: getFieldValue(state, flowId, FieldName.EMAIL),
    secret: getFieldValue(state, flowId, FieldName.PASSWORD),
    consentAnswers: getConsentAnswers(state),
    partitionData: getAllSelectedPartitions(state, flowId),
    meta_fields: sanitizeObject({
      address: sanitizeObject(Object.fromEntries(address)),
      ...Object.fromEntries(metaFields),
    }),
  });
}

export function getFirebaseIdRegisterRequestParams(state: RootState, flowId: FlowId | undefined) {
  if (!flowId) throw new Error('getFirebaseIdRegisterRequestParams: missingFlowId');
  const { email, secret, ...body } = getIdRegisterRequestParams(state, flowId);
  return sanitizeObject({ ...body, password: secret, username: email });
}

function readCredentials(state: RootState, flowId: FlowId) {
  const email = getFieldValue(state, flowId, FieldName.EMAIL);
  const password = getFieldValue(state, flowId, FieldName.PASSWORD);
  if (!email || !password) throw new Error('invalidIdLoginParams');
  return { email, password };
}

/** Phone and gender each have two inputs but are sent as one value. */
function readMetaField(
  state: RootState,
  flowId: FlowId,
  name: string,
): [string, string | undefined] {
  switch (name) {
    case FieldName.PHONE_NUMBER:
    case FieldName.PHONE_COUNTRY_CODE:
      return [FieldName.PHONE_NUMBER, getPhoneNumber(state, flowId)];
    case FieldName.GENDER_DROPDOWN:
    case FieldName.GENDER_TEXT:
      return [FieldName.GENDER, getGender(state, flowId)];
    default:
      return [name, getFieldValue(state, flowId, name)];
  }
}
