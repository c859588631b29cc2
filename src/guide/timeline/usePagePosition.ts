import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollViewInstance, ViewInstance } from 'react-native';
import { PageScrollContext } from '#/components/lists/PageScroll';

type WithContent = ScrollViewInstance & { getInnerViewRef?(): ViewInstance | null };

/** Measures where a view starts in the content of the page that scrolls it. */
export function usePagePosition() {
  const { page } = use(PageScrollContext);
  const ref = useRef<ViewInstance>(null);
  const [top, setTop] = useState(0);
  const measure = () => {
    const content = (page.scrollView.current as WithContent | null)?.getInnerViewRef?.();
    if (content) ref.current?.measureLayout(content, (_x, y) => setTop(y));
  };
  const onPageResize = useEffectEvent(measure);
  useEffect(() => {
    const subscription = page.resized.on(() => onPageResize());
    return () => subscription.remove();
  }, [page]);
  return { ref, top, measure };
}
