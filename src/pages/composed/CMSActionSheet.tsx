import type { ComponentType } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { SheetProps } from '#/components/sheets/types';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { SheetScrollContext } from './filters/OptionScroll';

interface CMSActionSheetProps
  extends Pick<SheetProps, 'dismiss'>,
    Partial<Pick<SheetProps, 'onScrollY'>> {
  // biome-ignore lint/suspicious/noExplicitAny: each component declares its own props.
  MappedComponent: ComponentType<any>;
  mappedProps?: object;
}

/** An action sheet that hosts a component of a server-driven page. */
export function CMSActionSheet({
  dismiss,
  MappedComponent,
  mappedProps,
  onScrollY,
}: CMSActionSheetProps) {
  const backgroundColor = useSurfaceColor();
  const { height } = useWindowDimensions();
  return (
    <View style={{ minHeight: height / 4, maxHeight: height * 0.6, backgroundColor }}>
      <SheetScrollContext value={onScrollY}>
        <MappedComponent {...mappedProps} dismiss={dismiss} />
      </SheetScrollContext>
    </View>
  );
}
