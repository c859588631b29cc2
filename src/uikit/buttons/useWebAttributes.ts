import { type RefObject, useEffect } from 'react';
import { Platform, type ViewInstance } from 'react-native';

/** Web, excluding TV browsers. */
export const isWebOnly = Platform.OS === 'web' && !Platform.isTV;

type WebElement = ViewInstance & { setAttribute(name: string, value: string): void };

/** Sets DOM attributes that React Native views have no prop for. */
export function useWebAttributes(
  elementRef: RefObject<ViewInstance | null>,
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
