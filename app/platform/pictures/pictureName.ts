/** An imported picture file, or the address of a remote or stored one. */
export type PictureSource = number | string | { uri?: string | null };

/** A value that stays equal for one picture, however often its source record is made anew. */
export function pictureName(source: PictureSource | null | undefined): string | number | undefined {
  return (typeof source === 'object' ? source?.uri : source) || undefined;
}
