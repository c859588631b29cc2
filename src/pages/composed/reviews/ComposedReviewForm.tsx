import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { StyledButton } from '#/components/StyledButton';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast, showUserReviewForm } from '#/navigation/overlays';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { Style } from '#/theme/Style';
import type { ElementProps } from '#/uikit/elements/types';
import { ViewActions } from '../../view/actions';
import { useView } from '../../view/useView';
import { getBuiltElements } from '../builtElements';
import { toButtonType } from '../buttons/ComposedButton';
import type { ComposedButtonProps } from '../buttons/types';
import { useContentView } from '../ContentViewContext';
import { paddedContentColumn } from '../contentColumn';
import { getPageText } from '../getPageText';

type ComposedReviewFormProps = ElementProps<{
  toggleButton?: ReactNode;
  hideAfterSubmit?: boolean;
}>;

/** The button that opens the review form. It also reports how the submission went. */
export function ComposedReviewForm(props: ComposedReviewFormProps) {
  const dispatch = useDispatch<AppDispatch>();
  const { componentId, id, type = '', isFormError, isFormSuccess } = useContentView();
  const { isFormLoading, rejectedFormData } = useView(type, id) ?? {};
  const profileId = useSelector(UserProfileSelector.getCurrentUserProfile)?.profileId;
  const [isOpen, setIsOpen] = useState(false);

  // The form uses the name that the profile last reviewed under.
  useEffect(() => {
    if (profileId) dispatch(UserProfileActions.fetchProfileRequest({ id: profileId }));
  }, [dispatch, profileId]);

  const open = () =>
    showUserReviewForm({
      ...props,
      componentId,
      id,
      type,
      rejectedFormData,
      onOpenChange: setIsOpen,
    });

  useDidUpdateEffect(() => {
    if (isFormSuccess) showToast({ message: getLabel(LABELS.reviewPostingSuccessful) });
  }, [isFormSuccess]);

  const reopen = useEffectEvent(() => {
    dispatch(ViewActions.submitFormReset({ id, type }));
    open();
    showToast({ message: getLabel(LABELS.reviewPostingFailed) });
  });
  // A quick refusal arrives while the form is still closing.
  useEffect(() => {
    if (isFormError && !isOpen) reopen();
  }, [isFormError, isOpen]);

  const button = getBuiltElements<ComposedButtonProps>(props.toggleButton)[0]?.props;
  if (!button || (isFormSuccess && props.hideAfterSubmit)) return null;
  return (
    <View style={[paddedContentColumn, styles.block]}>
      <StyledButton
        disabled={isFormSuccess || isFormLoading}
        onPress={open}
        testID={button.testID}
        text={getPageText(button)}
        type={toButtonType(button.type)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingVertical: Style.GUTTER_X_SMALL } });
