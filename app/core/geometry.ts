export interface Size {
  width: number;
  height: number;
}

/** The largest size of this ratio (width over height) that fits into the box. */
export function calculateViewSize(width: number, height: number, ratio: number): Size {
  return width / ratio <= height ? { width, height: width / ratio } : { width: height * ratio, height };
}
