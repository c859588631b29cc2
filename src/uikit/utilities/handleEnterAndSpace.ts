interface KeyEvent {
  key?: string;
  keyCode?: number;
  preventDefault(): void;
  stopPropagation(): void;
}

/** A key handler that activates a control on Enter or Space; Space doesn't scroll the page. */
export function handleEnterAndSpace(callback: () => void): (event: KeyEvent) => void {
  return event => {
    event.stopPropagation();
    const isSpace = event.keyCode === 32 || event.key === ' ';
    if (isSpace) event.preventDefault();
    if (isSpace || event.keyCode === 13 || event.key === 'Enter') callback();
  };
}
