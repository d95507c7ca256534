/** Splits a text before and after each of `parts`: `splitAt('I agree to the terms.', ['terms'])`. */
export function splitAt(text: string, parts: readonly string[]): string[] {
  const [part, ...others] = parts;
  if (part === undefined) return text === '' ? [] : [text];
  return text
    .split(part)
    .flatMap((passage, index) => [...(index > 0 ? [part] : []), ...splitAt(passage, others)]);
}
