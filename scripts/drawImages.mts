/** Generates the app's bundled images and splash animations: `npx tsx scripts/drawImages.mts`. */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findBrowser } from './browser.mjs';
import { type ImageAsset, imageAssets } from './images/images';
import { createSplashAnimation } from './images/splashAnimation';

const root = join(import.meta.dirname, '..');
const fonts = join(root, 'node_modules/@expo-google-fonts/roboto-condensed');

function fontFace(family: string, style: string): string {
  const file = readFileSync(join(fonts, style, `RobotoCondensed_${style}.ttf`));
  return `@font-face{font-family:${family};src:url(data:font/ttf;base64,${file.toString('base64')})}`;
}

const faces = fontFace('Heading', '900Black_Italic') + fontFace('Number', '900Black_Italic');

function getFile({ name, scales }: ImageAsset, scale: number): string {
  const suffix = scale === scales[0] ? '' : `@${scale}x`;
  return join(root, 'src/assets/images', `${name}${suffix}.png`);
}

const browser = await chromium.launch({ executablePath: findBrowser() });
for (const scale of new Set(imageAssets.flatMap(({ scales }) => scales))) {
  const page = await browser.newPage({ deviceScaleFactor: scale });
  for (const image of imageAssets.filter(({ scales }) => scales.includes(scale))) {
    const { width, height, html } = image;
    await page.setViewportSize({ width, height });
    await page.setContent(`<style>${faces}body{margin:0}svg{display:block}</style>${html}`);
    await page.evaluate(() => document.fonts.ready);
    await page.screenshot({ path: getFile(image, scale), omitBackground: true });
  }
  await page.close();
}
await browser.close();

/** A tablet has one for both orientations, which shows the middle of it. */
const animations = {
  phone: createSplashAnimation(390, 844, 160),
  tablet: createSplashAnimation(1366, 1366, 240),
};
for (const [name, document] of Object.entries(animations)) {
  const file = join(root, `src/assets/animations/splash-${name}.generated.json`);
  writeFileSync(file, `${JSON.stringify(document)}\n`);
}
