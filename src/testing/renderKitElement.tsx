import { render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import englishLabels from '#/labels/englishLabels.json';
import { LabelsContext } from '#/labels/LabelsContext';
import { PageManager } from '#/pages/engine/PageManager';
import { ComponentsContextProvider } from '#/uikit/context/ComponentsContext';
import type { CMSElement } from '#/uikit/elements/types';
import { ThemeProvider } from '#/uikit/theme/ThemeProvider';
import { theme as defaultTheme } from '#/uikit/theme/theme';
import type { Theme } from '#/uikit/theme/types';

interface Options {
  theme?: Partial<Theme>;
  context?: ComponentProps<typeof ComponentsContextProvider>['value'];
}

const LABELS = { activeLocale: 'en_US', labels: englishLabels };

export const pageElement = (
  $type: string,
  attributes: Record<string, unknown> = {},
  style?: CMSElement['style'],
): CMSElement => ({ $type, attributes, style });

/** Renders a page element with the UI kit's default adapters, in English. */
export function renderKitElement(element: CMSElement, options: Options = {}) {
  const onAction = jest.fn();
  const theme = { ...defaultTheme, ...options.theme };
  const build = (current: CMSElement, context = options.context ?? {}) => {
    // A new manager for every render, like a real page: `onAction` changes each time.
    const manager = new PageManager(undefined, 'en');
    manager.setTheme(theme);
    manager.handleAction = onAction;
    return (
      <LabelsContext.Provider value={LABELS}>
        <ThemeProvider theme={theme}>
          <ComponentsContextProvider value={context}>
            {manager.build(current, { key: 'page' })}
          </ComponentsContextProvider>
        </ThemeProvider>
      </LabelsContext.Provider>
    );
  };
  const view = render(build(element));
  const update = (next: CMSElement, context?: Options['context']) =>
    view.rerender(build(next, context));
  return { onAction, update, unmount: view.unmount };
}
