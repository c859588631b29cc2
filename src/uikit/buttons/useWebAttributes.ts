import { type RefObject, useEffect } from 'react';
import { Platform, type View } from 'react-native';

/** A browser that is no television. */
export const isWebOnly = Platform.OS === 'web' && !Platform.isTV;

type WebElement = View & { setAttribute(name: string, value: string): void };

/** Writes attributes that the views have no input for onto the element in the page. */
export function useWebAttributes(
  elementRef: RefObject<View | null>,
  attributes: Readonly<Record<string, string | number | boolean | undefined>>,
): void {
  useEffect(() => {
    if (!isWebOnly || !elementRef.current) return;
    const element = elementRef.current as WebElement;
    for (const [name, value] of Object.entries(attributes)) {
      if (value) element.setAttribute(name, String(value));
    }
  }, [elementRef, attributes]);
}
