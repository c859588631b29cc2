function isVisible(image: HTMLImageElement): boolean {
  const { bottom, left, right, top } = image.getBoundingClientRect();
  return bottom > 0 && right > 0 && top < innerHeight && left < innerWidth;
}

/** Resolves once the images in the window have loaded or failed. */
export async function waitForVisibleImages(): Promise<void> {
  await Promise.allSettled([...document.images].filter(isVisible).map(image => image.decode()));
}
