import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import type { PasswordResetProps } from '#/signin/types';
import { passwordResetConfirmOptions } from './screenOptions';

interface PasswordResetConfirmProps {
  componentId: string;
  passwordResetProps?: PasswordResetProps;
}

export function PasswordResetConfirm({
  componentId,
  passwordResetProps,
}: PasswordResetConfirmProps) {
  const { componentIdToPopTo, passwordResetConfirmButtonLabel = LABELS.ok } =
    passwordResetProps ?? {};
  return (
    <AuthenticationContainer
      componentId={componentId}
      customCTA={{
        text: getLabel(passwordResetConfirmButtonLabel),
        testID: TestIDs.PASSWORD_RESET_CONFIRM_BUTTON,
        onPress: () =>
          componentIdToPopTo
            ? NavigationWrapper.popTo(componentIdToPopTo)
            : NavigationWrapper.pop(componentId),
      }}
      headerDescription={getLabel(LABELS.resetPasswordInstructions)}
      headerIcon="Email"
      headerTitle={getLabel(LABELS.checkYourInbox)}
      showCTA
    />
  );
}

PasswordResetConfirm.options = passwordResetConfirmOptions;
