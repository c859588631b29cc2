import { Button, type ButtonProps } from '#/components/Button';
import { ButtonType } from '#/theme/ButtonType';
import { type ButtonCTAParams, useButtonCTAProps } from './useButtonCTAProps';

export const CTAButtonTypes = { primary: 'CTA_PRIMARY', secondary: 'CTA_SECONDARY' } as const;
export type CTAButtonTypes = (typeof CTAButtonTypes)[keyof typeof CTAButtonTypes];

interface ButtonCTAProps
  extends ButtonCTAParams,
    Pick<ButtonProps, 'disabled' | 'style' | 'textStyle' | 'fullWidth' | 'testID'> {
  type: CTAButtonTypes;
}

/** A call-to-action button configured by the API. Renders nothing without data. */
export function ButtonCTA({ type, ...params }: ButtonCTAProps) {
  const props = useButtonCTAProps(params);
  if (!props) return null;
  const { createOnPress, ...buttonProps } = props;
  const isPrimary = type === CTAButtonTypes.primary;
  return (
    <Button
      {...buttonProps}
      onPress={createOnPress()}
      type={isPrimary ? ButtonType.COLOR_MANAGEMENT_PRIMARY : ButtonType.COLOR_MANAGEMENT_SECONDARY}
    />
  );
}
