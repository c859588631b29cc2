import { useState } from 'react';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { session } from '#/session/session';
import type { AccountLink } from '#/session/types';
import { AuthenticationFlow } from '#/signin/form/AuthenticationFlow';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import { AuthenticationFooter } from '#/signin/frame/AuthenticationFooter';

/** Offers to link a social sign-in to an existing account. The social option created the flow. */
export function AccountLinking({
  componentId,
  accountLink,
}: {
  componentId: string;
  accountLink: AccountLink;
}) {
  const [isSkipping, setSkipping] = useState(false);
  const skip = async () => {
    setSkipping(true);
    // It reports its own errors and never rejects.
    await session.loginAndLink(accountLink, false, componentId);
    setSkipping(false);
  };
  return (
    <AuthenticationContainer
      componentId={componentId}
      customCTA={{
        text: getLabel(LABELS.skipThisStep),
        testID: TestIDs.SKIP_ACCOUNT_LINK,
        isLoading: isSkipping,
        isSecondary: true,
        onPress: skip,
      }}
      flowId={accountLink.flowId}
      headerDescription={getLabel(LABELS.accountLinkDescription)}
      headerTitle={getLabel(LABELS.linkExistingAccount)}
      showCTA
      showDivider
      testID={TestIDs.ACCOUNT_LINKING_SCREEN}
    >
      <AuthenticationFlow
        componentId={componentId}
        flowId={accountLink.flowId}
        onSubmit={() => session.loginAndLink(accountLink, true, componentId)}
      />
      <AuthenticationFooter
        componentId={componentId}
        passwordResetProps={{
          componentIdToPopTo: componentId,
          passwordResetConfirmButtonLabel: LABELS.finishLoggingIn,
        }}
        showResetPasswordText
      />
    </AuthenticationContainer>
  );
}
