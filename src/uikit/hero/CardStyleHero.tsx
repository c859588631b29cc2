import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { CardStyleHeroContent, type CardStyleHeroContentProps } from './CardStyleHeroContent';

interface CardStyleHeroProps
  extends CardStyleHeroContentProps,
    Pick<NavigationWrapperProps, 'onFocus' | 'onBlur'> {
  onClick?: () => void;
  /** What the hero calls for, as a hint to who can't see it. */
  ctaText?: string;
}

/** A hero of which the whole panel is pressed. */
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
