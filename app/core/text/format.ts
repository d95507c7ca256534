export function capitalize(text: string): string {
  return text
    .toLowerCase()
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
}

export function stringTrimmer(text: string | null | undefined, length: number): string {
  if (!text) return '';
  // An emoji has two UTF-16 code units, and half of one is shown as a question mark.
  return text.length > length ? `${text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')}...` : text;
}
