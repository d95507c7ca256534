export interface Passage<Link> {
  text: string;
  link?: Link;
}

/** Cuts a sentence so that every passage equal to a link's text stands alone, with that link. */
export function splitAtLinks<Link extends { text: string }>(
  sentence: string,
  links: Link[],
): Passage<Link>[] {
  const [link, ...others] = links;
  if (!link) return sentence ? [{ text: sentence }] : [];
  return sentence
    .split(link.text)
    .flatMap((between, index) => [
      ...(index > 0 ? [{ text: link.text, link }] : []),
      ...splitAtLinks(between, others),
    ]);
}
