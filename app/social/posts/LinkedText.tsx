import { StyleSheet } from 'react-native';

import { onKeys } from '../../platform/keyboard/onKeys';
import { Text, type TextProps, textStyle } from '../../ui';
import { playerDetailsFromFeaturesString, unmarkName } from './postLines';
import { splitIntoLinks, type TextPiece } from './textLinks';

export interface LinkHandlers {
  /** Gets the name with one "@" in front. */
  onUsernamePress?: (name: string) => void;
  /** Gets the tag with its "#". */
  onHashtagPress?: (tag: string) => void;
  onUrlPress?: (url: string) => void;
}

export interface LinkedTextProps extends LinkHandlers, Omit<TextProps, 'children' | 'onPress'> {
  children: string;
  /** Called for taps outside the links. By keyboard, the text after the last link does the same. */
  onPress?: () => void;
  /** If set, marked names are the players of `featuresString`, not users. */
  onPlayerPress?: (id: string, season: string) => void;
  /** Shows mentions in regular type, as in comments. By default they are bold. */
  plainMentions?: boolean;
  /** For a text inside a button: keyboards and screen readers get only the button, the links need touch. */
  inButton?: boolean;
}

/** A text with tappable names, mentions, tags and players. */
export function LinkedText({
  children,
  onUsernamePress,
  onHashtagPress,
  onUrlPress,
  onPlayerPress,
  onPress,
  plainMentions,
  inButton,
  category = 'p2',
  style,
  ...rest
}: LinkedTextProps) {
  function tap<Args extends string[]>(handler: ((...args: Args) => void) | undefined, ...args: Args) {
    if (!handler) return {};
    const act = () => handler(...args);
    const keyboardProps = !inButton && { role: 'link' as const, ...onKeys({ Enter: act }) };
    return { ...keyboardProps, suppressHighlighting: true, onPress: act };
  }

  function linkProps({ kind, text }: TextPiece): TextProps {
    if (kind === 'plain') return tap(onPress);
    if (kind === 'url') return { status: 'primary', style: styles.url, onPress: () => onUrlPress?.(text) };
    if (kind === 'hashtag') return { status: 'info', ...tap(onHashtagPress, text) };
    if (kind === 'mention')
      return { status: 'info', style: !plainMentions && textStyle.subtitle, ...tap(onUsernamePress, text) };
    const name = unmarkName(text);
    if (!onPlayerPress) return { children: name, style: styles.name, ...tap(onUsernamePress, `@${name}`) };
    const { id, season, shortname } = playerDetailsFromFeaturesString(name);
    return { children: shortname, style: styles.name, ...tap(onPlayerPress, id, season) };
  }

  // `Text` sets its own font size, so a link wouldn't inherit the size of the text around it.
  const fontSize = StyleSheet.flatten(style)?.fontSize;
  const pieces = splitIntoLinks(children);
  const ending = onPress && pieces.length > 1 ? pieces.at(-1) : undefined;
  return (
    <Text suppressHighlighting {...rest} onPress={onPress} category={category} style={style}>
      {pieces.map((piece, index) => {
        if (piece.kind === 'plain' && piece !== ending) return piece.text;
        const link = linkProps(piece);
        return (
          <Text key={index} {...link} category={category} style={[!!fontSize && { fontSize }, link.style]}>
            {link.children ?? piece.text}
          </Text>
        );
      })}
    </Text>
  );
}

const styles = StyleSheet.create({
  name: { ...textStyle.subtitle, fontSize: 13 },
  url: { textDecorationLine: 'underline' },
});
