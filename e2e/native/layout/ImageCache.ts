import { readFile } from 'node:fs/promises';
import { type Image, loadImage } from '@napi-rs/canvas';
import type { ImageSource } from './hostTree';

type Source = ImageSource | ImageSource[] | undefined;

/** Each launch has a mock server of its own, with the same images. */
const getKey = (url: string) => url.replace(/^http:\/\/127\.0\.0\.1:\d+/, '');

async function read(url: string): Promise<Image> {
  if (url.startsWith('data:')) return loadImage(url);
  if (!url.startsWith('http')) return loadImage(await readFile(url));
  const response = await fetch(url);
  if (!response.ok) throw new Error(`${response.status} ${url}`);
  return loadImage(Buffer.from(await response.arrayBuffer()));
}

/** The app's images, from the bundle and the mock server. */
class ImageCache {
  /** The bundled files. A phone knows them by their number, from 1. */
  readonly assets: string[] = [];
  private readonly images = new Map<string, Promise<Image | undefined>>();
  private readonly loaded = new Map<string, Image>();

  get(source: Source): Image | undefined {
    return this.loaded.get(getKey(this.getUrl(source)));
  }

  async load(source: Source): Promise<Image | undefined> {
    const url = this.getUrl(source);
    const isLocal = !/^https?:/.test(url) || getKey(url) !== url;
    if (!url || !isLocal) return undefined;
    const key = getKey(url);
    const loading = this.images.get(key) ?? read(url).catch(() => undefined);
    this.images.set(key, loading);
    const image = await loading;
    if (image) this.loaded.set(key, image);
    return image;
  }

  private getUrl(source: Source): string {
    const chosen = Array.isArray(source) ? source.at(-1) : source;
    if (typeof chosen === 'number') return this.assets[chosen - 1] ?? '';
    return (typeof chosen === 'object' ? chosen?.uri : chosen) ?? '';
  }
}

export const images = new ImageCache();
