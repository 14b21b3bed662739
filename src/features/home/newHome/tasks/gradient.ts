type Rgb = readonly [number, number, number];

/** Reads "rgb(…)", "rgba(…)" and "#…"; any other colour is black. */
export function parseColor(color: string): Rgb {
  const channels = /rgba?\((\d+),\s*(\d+),\s*(\d+)/.exec(color);
  if (channels) return [Number(channels[1]), Number(channels[2]), Number(channels[3])];
  const [, digits = ''] = /^#([\da-f]{6}|[\da-f]{3})/i.exec(color) ?? [];
  const six = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const channel = (from: number) => Number.parseInt(six.slice(from, from + 2), 16) || 0;
  return [channel(0), channel(2), channel(4)];
}

export interface Gradient {
  startColor: string;
  endColor: string;
  /** Direction, as in a style sheet: 90 runs from left to right. */
  degree: number;
  /** Width of the text by its height. */
  aspectRatio: number;
}

/** The colours of `count` characters that stand side by side on one gradient. */
export function gradientColors(count: number, { startColor, endColor, degree, aspectRatio }: Gradient): string[] {
  const [start, end] = [parseColor(startColor), parseColor(endColor)];
  const angle = ((90 - degree) * Math.PI) / 180;
  const height = 1 / aspectRatio;
  const project = (x: number, y: number) => x * Math.cos(angle) + y * Math.sin(angle);
  const corners = [project(0, 0), project(1, 0), project(0, height), project(1, height)];
  const [first, last] = [Math.min(...corners), Math.max(...corners)];
  return Array.from({ length: count }, (_, i) => {
    const place = count > 1 ? (project((i + 0.5) / count, height / 2) - first) / (last - first) : 0;
    const share = Math.min(Math.max(place, 0), 1);
    return `rgb(${start.map((from, channel) => Math.round(from + ((end[channel] ?? 0) - from) * share)).join(',')})`;
  });
}
