import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { CardStyleHeroContent, type CardStyleHeroContentProps } from './CardStyleHeroContent';

interface CardStyleHeroProps
  extends CardStyleHeroContentProps,
    Pick<NavigationWrapperProps, 'onFocus' | 'onBlur'> {
  onClick?: () => void;
  /** The hero's call to action, used as the accessibility hint. */
  ctaText?: string;
}

/** A hero whose whole panel is pressable. */
export function CardStyleHero({
  onClick,
  onFocus,
  onBlur,
  ctaText,
  testID,
  ...content
}: CardStyleHeroProps) {
  return (
    <DefaultNavigationWrapper
      accessibilityHint={ctaText}
      activeOpacity={0.9}
      onBlur={onBlur}
      onFocus={onFocus}
      onPress={onClick}
      role="button"
      testID={testID}
    >
      <CardStyleHeroContent {...content} />
    </DefaultNavigationWrapper>
  );
}
