/** Red, green and blue of "#rrggbb", from 0 to 255. */
export const channels = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));

export function mix(from: string, to: string, share: number): string {
  const target = channels(to);
  const mixed = channels(from).map((value, index) => Math.round(value + (target[index]! - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const darker = (colour: string, share: number) => mix(colour, '#000000', share);
export const lighter = (colour: string, share: number) => mix(colour, '#ffffff', share);

/** The colour at `share`, from 0 to 1, of a gradient with evenly spaced colours. */
export function ramp(colours: readonly string[], share: number): string {
  const place = Math.min(Math.max(share, 0), 0.9999) * (colours.length - 1);
  const index = Math.floor(place);
  return mix(colours[index]!, colours[index + 1]!, place - index);
}

/** Relative luminance as defined by WCAG. */
export function luminance(rgb: ArrayLike<number>): number {
  const linear = (value: number) => (value <= 10 ? value / 3294.6 : ((value / 255 + 0.055) / 1.055) ** 2.4);
  return 0.2126 * linear(rgb[0]!) + 0.7152 * linear(rgb[1]!) + 0.0722 * linear(rgb[2]!);
}

export const isLight = (colour: string) => luminance(channels(colour)) > 0.35;
