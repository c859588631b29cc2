import { createCanvas, type Image, Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { drawSvg } from './drawSvg';
import { drawText } from './drawText';
import { getPaintOrder } from './flattening';
import { type HostNode, isSvg, isText, type PhoneStyle, type Point, type Size } from './hostTree';
import { images } from './ImageCache';
import { toPoints } from './listVisibleViews';
import type { Box, PhoneLayout } from './PhoneLayout';
import { getSide, toCssColor } from './styles';

/** Pixels per point in the image. */
const SCALE = 2;
const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;

function getRadii(style: PhoneStyle, { width, height }: Size, isRightToLeft: boolean): number[] {
  const limit = Math.min(width, height);
  return ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'].map(corner => {
    const isStart = corner.endsWith('Left') !== isRightToLeft;
    const logical = corner.replace(/Left|Right/, isStart ? 'Start' : 'End');
    const radius =
      style[`border${corner}Radius`] ?? style[`border${logical}Radius`] ?? style['borderRadius'];
    return Math.min(toPoints(radius, limit), limit / 2);
  });
}

function applyTransform(
  context: SKRSContext2D,
  { transform, transformOrigin }: PhoneStyle,
  size: Size,
) {
  if (!Array.isArray(transform)) return;
  const words = Array.isArray(transformOrigin)
    ? transformOrigin.map(String)
    : String(transformOrigin ?? '').split(' ');
  const find = (start: string, end: string, index: number) =>
    words.includes(start)
      ? 0
      : words.includes(end)
        ? '100%'
        : (words[index]?.match(/^[\d.]+%?/)?.[0] ?? '50%');
  const x = toPoints(find('left', 'right', 0), size.width);
  const y = toPoints(find('top', 'bottom', 1), size.height);
  context.translate(x, y);
  for (const [name, value] of transform.flatMap(Object.entries)) {
    const number = Number.parseFloat(value);
    if (name === 'translateX') context.translate(toPoints(value, size.width), 0);
    else if (name === 'translateY') context.translate(0, toPoints(value, size.height));
    else if (name === 'scale') context.scale(number, number);
    else if (name === 'scaleX') context.scale(number, 1);
    else if (name === 'scaleY') context.scale(1, number);
    else if (/^rotateZ?$/.test(name)) {
      context.rotate(String(value).endsWith('deg') ? (number * Math.PI) / 180 : number);
    }
  }
  context.translate(-x, -y);
}

/** From start to end, in parts of the view's size. */
const DIRECTIONS: Record<string, [number, number, number, number]> = {
  'to right': [0, 0, 1, 0],
  '90deg': [0, 0, 1, 0],
  'to left': [1, 0, 0, 0],
  '270deg': [1, 0, 0, 0],
  'to top': [0, 1, 0, 0],
  '0deg': [0, 1, 0, 0],
  'to top left': [1, 1, 0, 0],
};

function createGradient(context: SKRSContext2D, { width, height }: Size, css: string) {
  const content = css.slice(css.indexOf('(') + 1, css.lastIndexOf(')'));
  const stops = (content.match(/(?:[^,(]|\([^)]*\))+/g) ?? []).map(stop => stop.trim());
  const direction = /^(to |[\d.]+deg)/.test(stops[0] ?? '') ? stops.shift() : undefined;
  const [startX, startY, endX, endY] = DIRECTIONS[direction ?? ''] ?? [0, 0, 0, 1];
  const gradient = context.createLinearGradient(
    startX * width,
    startY * height,
    endX * width,
    endY * height,
  );
  for (const [index, stop] of stops.entries()) {
    const [, color = 'transparent', percentage] = stop.match(/^(.*?)(?:\s+([\d.]+)%)?$/) ?? [];
    const location = percentage ? Number(percentage) / 100 : index / (stops.length - 1);
    gradient.addColorStop(Math.min(location, 1), color);
  }
  return gradient;
}

function drawImage(context: SKRSContext2D, image: Image, { frame, style, view }: Box): void {
  const { width, height } = frame;
  const { contentFit, resizeMode, tintColor } = view.props;
  const fit = contentFit ?? style['resizeMode'] ?? resizeMode ?? 'cover';
  const scales = [width / image.width, height / image.height];
  const scale =
    fit === 'cover'
      ? Math.max(...scales)
      : /center|none/.test(String(fit))
        ? 1
        : Math.min(...scales);
  const isStretched = fit === 'fill' || fit === 'stretch';
  const size = isStretched
    ? { width, height }
    : { width: image.width * scale, height: image.height * scale };
  const tint = toCssColor(style['tintColor'] ?? tintColor);
  const layer = createCanvas(Math.ceil(width * SCALE) || 1, Math.ceil(height * SCALE) || 1);
  const target = tint ? layer.getContext('2d') : context;
  if (tint) target.scale(SCALE, SCALE);
  target.drawImage(
    image,
    (width - size.width) / 2,
    (height - size.height) / 2,
    size.width,
    size.height,
  );
  if (!tint) return;
  target.globalCompositeOperation = 'source-in';
  target.fillStyle = tint;
  target.fillRect(0, 0, width, height);
  context.drawImage(layer, 0, 0, width, height);
}

function drawSwitch(context: SKRSContext2D, { width, height }: Size, isOn: boolean): void {
  context.fillStyle = isOn ? '#4caf50' : '#777';
  context.beginPath();
  context.roundRect(0, 0, width, height, height / 2);
  context.fill();
  context.fillStyle = '#fff';
  context.beginPath();
  context.arc(isOn ? width - height / 2 : height / 2, height / 2, height / 2 - 2, 0, 7);
  context.fill();
}

function drawContent(context: SKRSContext2D, box: Box): void {
  const { frame, style, view } = box;
  const { type, props } = view;
  const { width, height } = frame;
  if (/^(Expo)?Image$/.test(type)) {
    const image = images.get(props.source) ?? images.get(props['placeholder'] as string);
    if (image && width > 0 && height > 0) drawImage(context, image, box);
  } else if (type === 'VideoView' || type === 'WebView') {
    context.fillStyle = type === 'WebView' ? '#dde' : 'rgba(20,60,90,0.35)';
    context.fillRect(0, 0, width, height);
  } else if (type === 'ActivityIndicator') {
    context.strokeStyle = toCssColor(props.color) ?? '#999';
    context.lineWidth = 3;
    context.beginPath();
    context.arc(width / 2, height / 2, Math.max(Math.min(width, height) / 2 - 3, 1), 0, 5);
    context.stroke();
  } else if (type.endsWith('Switch'))
    drawSwitch(context, frame, Boolean(props.value ?? props['on']));
  else if (isSvg(view)) drawSvg(context, view, frame, style);
  else if (isText(view)) drawText(context, box);
}

function drawBorders(
  context: SKRSContext2D,
  { frame, style }: Box,
  radii: number[],
  isRightToLeft: boolean,
): void {
  const { width, height } = frame;
  const borders = SIDES.map(side => ({
    size: Number(getSide(style, 'border*Width', side, isRightToLeft)) || 0,
    color: toCssColor(getSide(style, 'border*Color', side, isRightToLeft)) ?? '#000',
  }));
  const [top, right, bottom, left] = borders.map(({ size }) => size) as [
    number,
    number,
    number,
    number,
  ];
  if (top > 0 && borders.every(({ size }) => size === top)) {
    const path = new Path2D();
    const inner = radii.map(radius => Math.max(radius - top / 2, 0));
    path.roundRect(top / 2, top / 2, Math.max(width - top, 0), Math.max(height - top, 0), inner);
    context.strokeStyle = borders[0]?.color ?? '#000';
    context.lineWidth = top;
    context.setLineDash(style['borderStyle'] === 'dashed' ? [top * 3, top * 3] : []);
    context.stroke(path);
    return;
  }
  const shape = new Path2D();
  shape.roundRect(0, 0, width, height, radii);
  context.clip(shape);
  const rectangles = [
    [0, 0, width, top],
    [width - right, 0, right, height],
    [0, height - bottom, width, bottom],
    [0, 0, left, height],
  ] as [number, number, number, number][];
  for (const [index, rectangle] of rectangles.entries()) {
    context.fillStyle = borders[index]?.color ?? '#000';
    context.fillRect(...rectangle);
  }
}

/** `origin` is the place of the view that it is mounted in. */
function drawView(context: SKRSContext2D, layout: PhoneLayout, box: Box, origin: Point): void {
  const { frame, page, style, view } = box;
  context.save();
  context.globalAlpha *= Number(style.opacity ?? 1);
  if (view.type === 'Modal') context.setTransform(SCALE, 0, 0, SCALE, 0, 0);
  else context.translate(page.x - origin.x, page.y - origin.y);
  applyTransform(context, style, frame);
  // Android takes "left" as "start" when it paints borders, so it flips them.
  const isFlipped = layout.isAndroid && box.isRightToLeft;
  const paintedStyle = isFlipped ? flipBorders(style) : style;
  const radii = getRadii(paintedStyle, frame, box.isRightToLeft);
  const shape = new Path2D();
  shape.roundRect(0, 0, frame.width, frame.height, radii);
  context.fillStyle = toCssColor(style.backgroundColor) ?? 'transparent';
  context.fill(shape);
  const background = String(style['backgroundImage'] ?? '');
  if (background.includes('gradient')) {
    context.fillStyle = createGradient(context, frame, background);
    context.fill(shape);
  }
  context.save();
  // A screen is in one of Android's own view groups, which clip their children.
  const isScreen = layout.isAndroid && view.type === 'RNSScreen';
  const isClipped = /hidden|scroll/.test(String(style['overflow']));
  if (isScreen || isClipped || /Image|Video|Text/.test(view.type)) context.clip(shape);
  drawContent(context, box);
  if (box.isStackingContext && !isText(view) && !isSvg(view)) {
    for (const child of getPaintOrder(layout, view.children))
      drawView(context, layout, child, page);
  }
  context.restore();
  drawBorders(context, { ...box, style: paintedStyle }, radii, box.isRightToLeft);
  context.restore();
}

const flipBorders = (style: PhoneStyle): PhoneStyle =>
  Object.fromEntries(
    Object.entries(style).map(([name, value]) => [
      name.startsWith('border')
        ? name.replace(/Left|Right/, side => (side === 'Left' ? 'Right' : 'Left'))
        : name,
      value,
    ]),
  );

/** Draws what the phone shows. Red marks the system's bars, blue the keyboard. */
export function drawScreen(layout: PhoneLayout, views: HostNode[]): Buffer {
  const { width, height, insets } = layout.window;
  const canvas = createCanvas(width * SCALE, height * SCALE);
  const context = canvas.getContext('2d');
  context.scale(SCALE, SCALE);
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  for (const box of getPaintOrder(layout, views)) drawView(context, layout, box, { x: 0, y: 0 });
  context.fillStyle = 'rgba(90,110,160,0.72)';
  context.fillRect(0, height - layout.keyboardHeight, width, layout.keyboardHeight);
  context.fillStyle = 'rgba(255,60,60,0.22)';
  context.fillRect(0, 0, width, insets.top);
  context.fillRect(0, 0, insets.left, height);
  context.fillRect(width - insets.right, 0, insets.right, height);
  context.fillRect(0, height - insets.bottom, width, insets.bottom);
  return canvas.toBuffer('image/png');
}
