import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toReadable } from '#/lib/colors/toReadable';
import { LLText } from './LLText';
import { useLLTheme } from './themeStore';

export function SendFailure() {
  const { background, error } = useLLTheme();
  return (
    <LLText
      role="alert"
      style={{ color: toReadable(error, background), opacity: 1, textAlign: 'center' }}
      variant="caption"
    >
      {getLabel(LABELS.engagementSendFailed)}
    </LLText>
  );
}
