import type { ComponentType } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useRealm } from '#/components/RealmContext';
import { Style } from '#/components/Style';
import type { SheetProps } from '#/components/sheets/types';
import { tint } from '#/uikit/colors/tint';

interface CMSActionSheetProps extends Pick<SheetProps, 'dismiss'> {
  // biome-ignore lint/suspicious/noExplicitAny: each component declares its own inputs.
  MappedComponent: ComponentType<any>;
  mappedProps?: object;
}

/** A sheet for a part of a page. */
export function CMSActionSheet({ dismiss, MappedComponent, mappedProps }: CMSActionSheetProps) {
  const background = useRealm()?.theme.colors.background ?? Style.BLACK_COLOR;
  const { height } = useWindowDimensions();
  return (
    <View
      style={{ minHeight: height / 4, maxHeight: height * 0.6, backgroundColor: tint(background) }}
    >
      <MappedComponent {...mappedProps} dismiss={dismiss} />
    </View>
  );
}
