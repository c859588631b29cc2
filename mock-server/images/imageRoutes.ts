/*
 * Answers requests for generated images, icons and realm assets. An image URL is split into size,
 * style, shape and subject; the drawing is sent as it is for SVG, or goes through the cached
 * rasterizer for JPEG and PNG. Icons are looked up by name, and realm settings files are mapped to
 * a shape by words in their names.
 */
import { Hono } from 'hono';
import { fail } from '../http/fail';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { drawImage, isShape } from './drawImage';
import type { Shape } from './getSampleImageUrl';
import { getIcon } from './icons';
import type { StyleName } from './palettes';
import { rasterize } from './rasterize';

/** The image at a given URL never changes. */
const KEEP = { 'cache-control': 'public, max-age=604800, immutable' };
/**
 * Either side may be empty, AUTO or up to four digits. A suffix such as "-webp" is accepted but
 * has no effect on the result.
 */
const SIZE = /^(?:original|(\d{0,4}|AUTO)x(\d{0,4}|AUTO)(?:-\w+)?)$/;

const isStyle = (value: string): value is StyleName => value === 'vantor' || value === 'harbour';
/**
 * AUTO becomes NaN, an empty side becomes 0 and a missing group NaN; all three end as undefined,
 * which leaves that side open.
 */
const readSide = (text: string | undefined) => Number(text) || undefined;

const sendSvg = (context: ServiceContext, svg: string) =>
  context.body(svg, 200, { ...KEEP, 'content-type': 'image/svg+xml' });

function sendIcon(context: ServiceContext) {
  const icon = getIcon((context.req.param('file') ?? '').replace(/\.png$/, ''));
  if (!icon) return fail(context, 404, 'notFound404');
  return context.body(new Uint8Array(icon), 200, { ...KEEP, 'content-type': 'image/png' });
}

/** Picks a shape for a realm's uploaded asset: logo, background or placeholder. */
function chooseAsset(file: string): Shape {
  // This test comes first, so a name with both "logo" and "background" is drawn as a title.
  if (/logo|icon|loader|banner/.test(file)) return 'title';
  return /background|splash|mobile/.test(file) ? 'tallHero' : 'wide';
}

export const imageRoutes = new Hono<ServiceEnv>()
  .get('/images/:size/:style/:shape/:file{.+\\.(?:svg|jpg|png)}', async context => {
    const { file, shape, size, style } = context.req.param();
    const [match, width, height] = SIZE.exec(size) ?? [];
    if (!match || !isStyle(style) || !isShape(shape)) return fail(context, 404, 'notFound404');
    const subject = file.replace(/\.\w+$/, '');
    const sides = { width: readSide(width), height: readSide(height) };
    // Drawing is put off so that a path already in the rasterizer's cache costs no new SVG.
    const getSvg = () => drawImage(subject, shape, style, sides);
    if (file.endsWith('.svg')) return sendSvg(context, getSvg());
    const image = await rasterize(context.req.path, getSvg);
    // Must agree with rasterize, which also takes PNG for ".png" and JPEG for the rest.
    const type = file.endsWith('.png') ? 'image/png' : 'image/jpeg';
    return context.body(new Uint8Array(image), 200, { ...KEEP, 'content-type': type });
  })
  .get('/icons/:file{.+\\.png}', sendIcon)
  .get('/assets/realms/:realm/menus/:file{.+\\.png}', sendIcon)
  .get('/assets/realms/:realm/settings/:file', context => {
    const { file, realm } = context.req.param();
    const style = realm === 'qor.second' ? 'harbour' : 'vantor';
    const shape = chooseAsset(file);
    return sendSvg(context, drawImage(shape === 'title' ? style : 'theme_', shape, style, {}));
  });
