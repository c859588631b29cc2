import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toReadable } from '#/lib/colors/toReadable';
import { useAnnouncement } from '#/platform/announcement';
import { LLText } from './LLText';
import { useLLTheme } from './themeStore';

export function SendFailure() {
  const { background, error } = useLLTheme();
  const text = getLabel(LABELS.engagementSendFailed);
  useAnnouncement(text, 'assertive');
  return (
    <LLText
      role="alert"
      style={{ color: toReadable(error, background), opacity: 1, textAlign: 'center' }}
      variant="caption"
    >
      {text}
    </LLText>
  );
}
