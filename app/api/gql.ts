import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';

/** Like the client's own, but a text is parsed at its first use: most sessions need few of them. */
export function gql(texts: TemplateStringsArray, ...parts: (DocumentNode | string)[]): DocumentNode {
  let definitions: DefinitionNode[] | undefined;
  const fragments = parts.filter((part) => typeof part !== 'string');
  const text = () =>
    String.raw({ raw: texts }, ...parts.map((part) => (typeof part === 'string' ? part : '')));
  return {
    kind: Kind.DOCUMENT,
    // A fragment that several others bring along stands in a document once.
    get definitions() {
      return (definitions ??= [
        ...new Set([
          ...parse(text(), { noLocation: true }).definitions,
          ...fragments.flatMap((fragment) => fragment.definitions),
        ]),
      ]);
    },
  };
}
