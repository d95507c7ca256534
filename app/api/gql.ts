import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';

/** Like Apollo's `gql`, but parses a document when it is first used: most sessions need few of them. */
export function gql(texts: TemplateStringsArray, ...parts: (DocumentNode | string)[]): DocumentNode {
  let definitions: DefinitionNode[] | undefined;
  const fragments = parts.filter((part) => typeof part !== 'string');
  const text = () =>
    String.raw({ raw: texts }, ...parts.map((part) => (typeof part === 'string' ? part : '')));
  return {
    kind: Kind.DOCUMENT,
    // The Set removes fragments that several other fragments include.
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
