import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { type HostView, isView, type PhoneStyle, type Size } from './hostTree';
import { toCssColor } from './styles';

type Matrix = [number, number, number, number, number, number];

interface Paint {
  fill?: unknown;
  stroke?: unknown;
  strokeWidth?: unknown;
  strokeLinecap?: unknown;
  strokeLinejoin?: unknown;
  fillRule?: unknown;
}

const INHERITED = ['fill', 'stroke', 'strokeWidth', 'strokeLinecap', 'strokeLinejoin', 'fillRule'];
const CAPS = ['butt', 'round', 'square'] as const;
const JOINS = ['miter', 'round', 'bevel'] as const;

/** react-native-svg passes a colour as `{ type, payload }`: 0 is a colour, 1 a gradient. */
function getBrush(brush: unknown, currentColor: string): string | undefined {
  if (typeof brush !== 'object' || brush === null) return toCssColor(brush);
  const { type, payload } = brush as { type: number; payload: unknown };
  if (type === 0) return toCssColor(payload);
  return type === 1 ? 'rgba(128,128,128,0.6)' : currentColor;
}

function createPath({ type, props }: HostView): Path2D | undefined {
  const get = (name: string) => Number.parseFloat(String(props[name])) || 0;
  const path = new Path2D(type === 'RNSVGPath' ? String(props['d'] ?? '') : '');
  if (type === 'RNSVGCircle') path.arc(get('cx'), get('cy'), get('r'), 0, 7);
  else if (type === 'RNSVGEllipse') {
    path.ellipse(get('cx'), get('cy'), get('rx'), get('ry'), 0, 0, 7);
  } else if (type === 'RNSVGRect') {
    path.roundRect(get('x'), get('y'), get('width'), get('height'), get('rx'));
  } else if (type === 'RNSVGLine') {
    path.moveTo(get('x1'), get('y1'));
    path.lineTo(get('x2'), get('y2'));
  } else if (type !== 'RNSVGPath') return undefined;
  return path;
}

function drawNode(context: SKRSContext2D, view: HostView, inherited: Paint, color: string): void {
  if (/Defs|ClipPath|Mask|Gradient/.test(view.type)) return;
  const { props } = view;
  const own = props['propList'] as string[] | undefined;
  const paint = { ...inherited } as Record<keyof Paint, unknown>;
  for (const name of INHERITED) {
    if (own ? own.includes(name) : props[name] !== undefined) {
      paint[name as keyof Paint] = props[name];
    }
  }
  context.save();
  context.transform(...((props['matrix'] as Matrix | undefined) ?? [1, 0, 0, 1, 0, 0]));
  context.globalAlpha *= Number(props['opacity'] ?? 1);
  const path = createPath(view);
  if (path) {
    context.fillStyle =
      paint.fill === undefined ? '#000' : (getBrush(paint.fill, color) ?? 'transparent');
    context.fill(path, paint.fillRule === 0 ? 'evenodd' : 'nonzero');
    context.strokeStyle = getBrush(paint.stroke, color) ?? 'transparent';
    context.lineWidth = Number.parseFloat(String(paint.strokeWidth ?? 1));
    context.lineCap = CAPS[Number(paint.strokeLinecap ?? 0)] ?? 'butt';
    context.lineJoin = JOINS[Number(paint.strokeLinejoin ?? 0)] ?? 'miter';
    context.stroke(path);
  }
  for (const child of view.children.filter(isView)) drawNode(context, child, paint, color);
  context.restore();
}

export function drawSvg(
  context: SKRSContext2D,
  view: HostView,
  size: Size,
  style: PhoneStyle,
): void {
  const { props } = view;
  const box = ['minX', 'minY', 'vbWidth', 'vbHeight'].map(name => Number(props[name]) || 0);
  const [minX = 0, minY = 0, width = 0, height = 0] = box;
  context.save();
  if (width && height) {
    const scales = [size.width / width, size.height / height] as const;
    const scale = Math.min(...scales);
    const [x, y] = props['align'] === 'none' ? scales : [scale, scale];
    context.translate((size.width - width * x) / 2, (size.height - height * y) / 2);
    context.scale(x, y);
    context.translate(-minX, -minY);
  }
  const color = toCssColor(props.color ?? props['tintColor'] ?? style.color) ?? '#000';
  for (const child of view.children.filter(isView)) drawNode(context, child, {}, color);
  context.restore();
}
