import type { ComponentRef, RefObject } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { keyboard } from '../../platform/keyboard/keyboard';
import { acceptSuggestion, followArrows } from '../../platform/keyboard/textFields';
import { SearchProfileListComponent } from '../people/SearchProfileListComponent';
import { addMentioned, addTag, TextMode, textMode } from '../posts/postText';
import { SearchTagListComponent } from '../tags/SearchTagListComponent';

type SuggestionList = ComponentRef<typeof View> | null;

interface Props {
  ref: RefObject<SuggestionList>;
  text: string;
  /** The text field. The arrow keys move the focus back to it. */
  field: RefObject<{ focus(): void } | null>;
  style: StyleProp<ViewStyle>;
  /** Gets the whole text, with its last word completed. */
  onComplete: (text: string) => void;
}

/** Autocomplete: lists the tags or users that match a text's last word. Empty for a plain word. */
export function Suggestions({ ref, text, field, style, onComplete }: Props) {
  const { mode, query } = textMode(text);
  if (mode === TextMode.None) return null;
  // `completed` is made from the text before the correction, which may change the word that was completed.
  const complete = (completed: string) => keyboard.afterCorrection(() => onComplete(completed));
  return (
    <View ref={ref} onKeyDown={(event) => followArrows(event, field.current, ref.current)} style={style}>
      {mode === TextMode.Tag ? (
        <SearchTagListComponent text={query} onTagSelected={(tag) => complete(addTag(text, tag))} />
      ) : (
        <SearchProfileListComponent
          contactsMode
          text={query}
          onAccountSelected={(user) => complete(addMentioned(text, user))}
        />
      )}
    </View>
  );
}

/** On Enter, accepts the suggested user, if there is one. A tag may be new, so it stays as typed. */
export const acceptSuggestedUser = (text: string, suggestions: SuggestionList): boolean =>
  textMode(text).mode === TextMode.Profile && acceptSuggestion(suggestions);
