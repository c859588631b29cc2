import { useContext, useEffect } from 'react';
import { VisibilityContext } from '../navigation/view/VisibilityContext';

const appName = document.title;
/** Of everything on screen, the newest last. */
const shown: { title: string }[] = [];

function update(): void {
  document.title = [shown.at(-1)?.title, appName].filter(Boolean).join(' – ');
}

export function usePageTitle(title: string | undefined): void {
  const isOnScreen = useContext(VisibilityContext);
  useEffect(() => {
    if (!isOnScreen || !title) return undefined;
    const entry = { title };
    shown.push(entry);
    update();
    return () => {
      shown.splice(shown.indexOf(entry), 1);
      update();
    };
  }, [isOnScreen, title]);
}
