import type { RootState } from '#/base/store';
import { type FieldGroup, initializeAddressFieldsForCountry } from '#/session/fields/addressFields';
import { setDefaultCountryAsFirst } from '#/session/fields/countryList';
import { getPhoneCountryCodeDropdownOptions } from '#/session/fields/dropdownOptions';
import { initializeGenderFields } from '#/session/fields/genderFields';
import { getDependentFields } from '#/session/fields/getDependentFields';
import { transformProviderField } from '#/session/fields/transformProviderField';
import type { DropdownOption } from '#/session/fields/types';
import { withValidPattern } from '#/session/fields/withValidPattern';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import type { AuthenticationProviderField } from '#/session/types';
import {
  AuthenticationFieldNameEnum as FieldName,
  AuthenticationFieldTypesEnum as FieldType,
  AuthenticationStepPaginationPosition as Position,
  AuthenticationStepType as StepType,
} from '#/session/vocabulary';
import { AuthenticationSelectors } from './selectors';
import type {
  AuthenticationFlowRecord,
  AuthenticationStep,
  CountryList,
  CreateFlowRequest,
} from './types';

type Fields = AuthenticationFlowRecord['fields'];

const MAX_FIELDS_IN_ONE_STEP = 6;

function buildProviderField(
  definition: AuthenticationProviderField,
  { countries, defaultCountry }: CountryList,
  genderOptions?: DropdownOption[],
): FieldGroup {
  if (definition.fieldType === FieldType.ADDRESS) {
    const options = setDefaultCountryAsFirst(countries, defaultCountry);
    return initializeAddressFieldsForCountry(definition, options, undefined, defaultCountry);
  }
  if (definition.fieldType === FieldType.GENDER) {
    return genderOptions
      ? initializeGenderFields(genderOptions, definition)
      : { fieldNames: [], fields: {} };
  }
  const field = transformProviderField(definition, { isVisible: true, value: '' });
  const fields = { [field.fieldName]: field };
  // No step lists the country code: the phone number's input renders it.
  if (field.fieldName === FieldName.PHONE_NUMBER) {
    fields[FieldName.PHONE_COUNTRY_CODE] = transformProviderField(definition, {
      fieldName: FieldName.PHONE_COUNTRY_CODE,
      fieldLabel: 'code',
      isVisible: true,
      value: defaultCountry?.iso3166alpha2 ?? '',
      dropdownOptions: getPhoneCountryCodeDropdownOptions(defaultCountry),
    });
  }
  return { fieldNames: [field.fieldName], fields };
}

function buildForm(
  { provider, config, genderOptions }: CreateFlowRequest,
  countryList: CountryList,
): Pick<AuthenticationFlowRecord, 'steps' | 'fields'> {
  const definitions = provider.fields?.filter(field => typeof field?.fieldName === 'string') ?? [];
  const { extraFields = [] } = config;
  if (!definitions.length && !extraFields.length) return { steps: [], fields: {} };

  const groups = (config.withProviderFields ? definitions : []).map(definition =>
    buildProviderField(withValidPattern(definition), countryList, genderOptions),
  );
  const fields: Fields = Object.assign(
    {},
    ...groups.map(group => group.fields),
    ...extraFields.map(field => ({ [field.fieldName]: field })),
  );
  const byOrder = (one: string, other: string) =>
    (fields[one]?.order ?? 0) - (fields[other]?.order ?? 0);
  const extraNames = extraFields.map(field => field.fieldName).sort(byOrder);
  // A provider may list the email too; it gets one input.
  const providerNames = groups
    .flatMap(group => group.fieldNames)
    .filter(name => !extraNames.includes(name))
    .sort(byOrder);
  const allNames = [...providerNames, ...extraNames];
  const pages = allNames.length > MAX_FIELDS_IN_ONE_STEP ? [providerNames, extraNames] : [allNames];
  return {
    fields,
    steps: pages.map(names => ({
      type: StepType.FORM,
      fields: names,
      stepPaginationPosition: Position.BOTTOM,
    })),
  };
}

/** Copies an earlier record's values, except passwords and choices that are no longer offered. */
function carryOver(
  flow: AuthenticationFlowRecord,
  earlier: Fields,
  countryList: CountryList,
): Fields {
  const fields = { ...flow.fields };
  // A group lists its controlling field first, so dependent fields are rebuilt before they are filled.
  for (const name of Object.keys(fields)) {
    const value = earlier[name]?.value;
    const field = fields[name];
    if (!value || !field || field.fieldType === FieldType.PASSWORD) continue;
    if (field.dropdownOptions?.every(option => option.value !== value)) continue;
    Object.assign(fields, getDependentFields({ ...flow, fields }, name, value, countryList));
    fields[name] = { ...field, value };
  }
  return fields;
}

/** Builds a flow's steps and fields from what the store holds, keeping earlier input. */
export function buildFlow(state: RootState, request: CreateFlowRequest): AuthenticationFlowRecord {
  const { flowId, provider, config } = request;
  const countryList = {
    countries: AuthenticationSelectors.getCountryList(state),
    defaultCountry: AuthenticationSelectors.getDefaultCountry(state),
  };
  const partitions = config.withPartitionsSteps ? PartitionsSelectors.getPartitions(state) : [];
  const partitionSteps: AuthenticationStep[] = partitions.map(partition => ({
    type: StepType.PARTITION,
    partition,
    stepPaginationPosition: Position.TOP,
  }));
  const form = buildForm(request, countryList);
  const earlier = AuthenticationSelectors.getFlow(state, flowId);
  const flow: AuthenticationFlowRecord = {
    flowId,
    provider,
    config,
    steps: [...partitionSteps, ...form.steps],
    fields: form.fields,
    partitions: {
      ...Object.fromEntries(partitions.map(({ mappingKey }) => [mappingKey, []])),
      ...earlier?.partitions,
    },
    isSubmitting: false,
  };
  return earlier ? { ...flow, fields: carryOver(flow, earlier.fields, countryList) } : flow;
}
