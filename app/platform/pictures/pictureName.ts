/** An imported picture file, or the URL of a remote or stored one. */
export type PictureSource = number | string | { uri?: string | null };

/** Returns a value that is equal for equal pictures, even if the `source` object is new in each render. */
export function pictureName(source: PictureSource | null | undefined): string | number | undefined {
  return (typeof source === 'object' ? source?.uri : source) || undefined;
}
