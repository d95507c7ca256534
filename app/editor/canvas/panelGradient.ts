const fraction = (offCentre: number) => Math.round(50 + 50 * offCentre) / 100;

/**
 * The ends of the panel's gradient, as fractions of its size. The angle turns anticlockwise, but that of a
 * layer's gradient turns clockwise. Saved documents rely on both.
 */
export function panelGradientEnds(direction: number) {
  const angle = (direction * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return { x1: fraction(-cos), y1: fraction(sin), x2: fraction(cos), y2: fraction(-sin) };
}

/** Moves a colour's alpha digits into the opacity, because on phones a `Stop` ignores them. */
export function splitAlpha(color: string): { stopColor: string; stopOpacity: number } {
  const [, opaque, alpha] = /^(#[\da-f]{6})([\da-f]{2})$/i.exec(color) ?? [];
  return { stopColor: opaque ?? color, stopOpacity: alpha ? parseInt(alpha, 16) / 255 : 1 };
}
