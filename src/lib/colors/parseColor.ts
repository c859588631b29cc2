export interface Rgba {
  /** 0 to 255 each. */
  red: number;
  green: number;
  blue: number;
  /** 0 to 1. */
  alpha: number;
}

const HEX = /^#(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i;
const FUNCTION = /^rgba?\(\s*([\d.]+)[\s,]+([\d.]+)[\s,]+([\d.]+)(?:[\s,/]+([\d.]+)(%?))?\s*\)$/i;

function parseHex(color: string): Rgba {
  const digits = color.slice(1);
  const full = digits.length < 6 ? digits.replace(/./g, '$&$&') : digits;
  const [red = 0, green = 0, blue = 0, alpha = 255] = (full.match(/../g) ?? []).map(pair =>
    Number.parseInt(pair, 16),
  );
  return { red, green, blue, alpha: alpha / 255 };
}

/** Parses a hex, rgb(), rgba() or "transparent" colour into channels. */
export function parseColor(color: string): Rgba | undefined {
  const text = color.trim();
  if (HEX.test(text)) return parseHex(text);
  if (text.toLowerCase() === 'transparent') return { red: 0, green: 0, blue: 0, alpha: 0 };
  const match = FUNCTION.exec(text);
  if (!match) return undefined;
  const [, red, green, blue, alpha = '1', percent] = match;
  return {
    red: Number(red),
    green: Number(green),
    blue: Number(blue),
    alpha: percent ? Number(alpha) / 100 : Number(alpha),
  };
}
