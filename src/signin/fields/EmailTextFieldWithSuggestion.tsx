import { useState } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { SignupEvents } from '#/analytics/events';
import { EmailSuggestion } from './EmailSuggestion';
import { suggestEmail } from './suggestEmail';
import { TextField, type TextFieldProps } from './TextField';
import type { OnFieldChange } from './types';

export function EmailTextFieldWithSuggestion({ onChange, ...props }: TextFieldProps) {
  const [suggestedEmail, setSuggestedEmail] = useState('');
  const change: OnFieldChange = (fieldName, value, trigger) => {
    onChange(fieldName, value, trigger);
    setSuggestedEmail(suggestEmail(value) ?? '');
  };
  const accept = (email: string) => {
    onChange(props.field.fieldName, email);
    setSuggestedEmail('');
    AnalyticsManager.track(SignupEvents.EMAIL_SUGGESTION_ACCEPTED);
  };
  return (
    <TextField {...props} onChange={change}>
      <EmailSuggestion onAccept={accept} suggestedEmail={suggestedEmail} />
    </TextField>
  );
}
