const fraction = (offCentre: number) => Math.round(50 + 50 * offCentre) / 100;

/** In fractions of the panel. The angle turns anticlockwise, and a fill's clockwise: saved documents rely on both. */
export function panelGradientEnds(direction: number) {
  const angle = (direction * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return { x1: fraction(-cos), y1: fraction(sin), x2: fraction(cos), y2: fraction(-sin) };
}

/** On phones a stop drops the alpha digits of its colour. */
export function splitAlpha(color: string): { stopColor: string; stopOpacity: number } {
  const [, opaque, alpha] = /^(#[\da-f]{6})([\da-f]{2})$/i.exec(color) ?? [];
  return { stopColor: opaque ?? color, stopOpacity: alpha ? parseInt(alpha, 16) / 255 : 1 };
}
