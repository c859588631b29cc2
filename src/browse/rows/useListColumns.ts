import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { Style } from '#/theme/Style';

interface ListColumns {
  numColumns: number;
  windowWidth: number;
}

/** Debounce for measuring the window after a rotation or resize, in milliseconds. */
const RESIZE_DEBOUNCE = 300;

const measure = (): ListColumns => ({
  numColumns: Style.NUMBER_OF_COLUMNS,
  windowWidth: Style.DEVICE_WIDTH,
});

/** Returns the number of columns and the window width. */
export function useListColumns(isFixed: boolean): ListColumns {
  const [columns, setColumns] = useState<ListColumns>(() =>
    isFixed ? { numColumns: isTablet ? 2 : 1, windowWidth: Style.SHORT_DIMENSION } : measure(),
  );
  useEffect(() => {
    if (isFixed) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const listener = Dimensions.addEventListener('change', () => {
      clearTimeout(timer);
      timer = setTimeout(() => setColumns(measure()), RESIZE_DEBOUNCE);
    });
    return () => {
      clearTimeout(timer);
      listener.remove();
    };
  }, [isFixed]);
  return columns;
}
