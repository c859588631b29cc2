import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { device } from '#/platform/device';
import { Form } from '#/platform/form';
import { keyboard } from '#/platform/keyboard';
import { AvailabilityState } from '#/realm/vocabulary';
import type { AuthenticationField } from '#/session/fields/types';
import {
  AuthenticationFieldNameEnum as FieldName,
  AuthenticationFieldTypesEnum as FieldType,
} from '#/session/vocabulary';
import { DatePicker } from '#/signin/fields/DatePicker';
import { DropDown } from '#/signin/fields/DropDown';
import { EmailTextFieldWithSuggestion } from '#/signin/fields/EmailTextFieldWithSuggestion';
import { PhoneNumberField } from '#/signin/fields/PhoneNumberField';
import { TextField, type TextFieldProps } from '#/signin/fields/TextField';
import type { OnFieldChange } from '#/signin/fields/types';
import { isRegistrationFlow, trackFieldFocusEvent } from '#/signin/flowKinds';
import { AuthenticationContentContainer } from '#/signin/frame/AuthenticationContentContainer';
import { useAuthenticationFlow } from '#/signin/frame/AuthenticationFlowContext';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

type Fields = Record<string, AuthenticationField>;

interface AuthenticationFormProps {
  fields: Fields;
  /** The step's fields, in display order. */
  fieldNameArray: string[];
  onChange: OnFieldChange;
  /** Undefined while the step is invalid. */
  onSubmit?(): void;
}

const TEXT_TYPES: string[] = [FieldType.EMAIL, FieldType.PASSWORD, FieldType.TEXT];
const isText = (field: AuthenticationField | undefined) =>
  TEXT_TYPES.includes(field?.fieldType ?? '');

function Field({ fields, ...props }: TextFieldProps & { fields: Fields }) {
  const { flowId } = useAuthenticationFlow();
  const checksSpelling = useRealm()?.settings.emailSpellChecker === AvailabilityState.ENABLED;
  const { fieldName, fieldType } = props.field;
  if (fieldType === FieldType.DATE) return <DatePicker {...props} />;
  if (fieldType === FieldType.DROPDOWN) return <DropDown {...props} showClearButton />;
  if (!isText(props.field))
    return <QORText style={{ color: Style.LIGHT_ERROR_COLOR }}>{fieldName}</QORText>;
  if (fieldName === FieldName.PHONE_NUMBER) return <PhoneNumberField {...props} fields={fields} />;
  if (fieldName === FieldName.EMAIL && checksSpelling && isRegistrationFlow(flowId)) {
    return <EmailTextFieldWithSuggestion {...props} />;
  }
  return <TextField {...props} />;
}

/** The visible fields of a form step, each with the control for its type. */
export function AuthenticationForm({
  fields,
  fieldNameArray,
  onChange,
  onSubmit,
}: AuthenticationFormProps) {
  const { flowId } = useAuthenticationFlow();
  const inputs = useRef(new Map<string, TextInputInstance | null>());
  const visible = fieldNameArray
    .flatMap(name => fields[name] ?? [])
    .filter(field => field.isVisible);

  // A phone's key reads "next" until the last field; a browser's Enter submits from any field.
  const pressEnter = (next: AuthenticationField | undefined) => {
    if (onSubmit && (!next || device.isBrowser)) onSubmit();
    else if (next && isText(next)) inputs.current.get(next.fieldName)?.focus();
    else keyboard.dismiss();
  };

  return (
    <AuthenticationContentContainer>
      <Form onSubmit={() => onSubmit?.()}>
        {visible.map((field, index) => {
          const { fieldName } = field;
          const next = visible[index + 1];
          return (
            <Field
              enterKeyHint={next ? 'next' : 'go'}
              field={field}
              fields={fields}
              inputRef={input => {
                inputs.current.set(fieldName, input);
              }}
              key={fieldName}
              onChange={onChange}
              onFocus={() => trackFieldFocusEvent(flowId, { fieldName })}
              onSubmitEditing={() => pressEnter(next)}
            />
          );
        })}
      </Form>
    </AuthenticationContentContainer>
  );
}
