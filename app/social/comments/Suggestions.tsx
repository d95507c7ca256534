import type { ComponentRef, RefObject } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { followArrows } from '../../platform/keyboard/textFields';
import { SearchProfileListComponent } from '../people/SearchProfileListComponent';
import { addMentioned, addTag, TextMode, textMode } from '../posts/postText';
import { SearchTagListComponent } from '../tags/SearchTagListComponent';

interface Props {
  ref: RefObject<ComponentRef<typeof View> | null>;
  text: string;
  /** In which the text is written. The arrow keys lead back to it. */
  field: RefObject<{ focus(): void } | null>;
  style: StyleProp<ViewStyle>;
  /** Gets the whole text, with its last word completed. */
  onComplete: (text: string) => void;
}

/** The tags or users that fit the word at the end of a text; nothing for a plain word. */
export function Suggestions({ ref, text, field, style, onComplete }: Props) {
  const { mode, query } = textMode(text);
  if (mode === TextMode.None) return null;
  return (
    <View ref={ref} onKeyDown={(event) => followArrows(event, field.current, ref.current)} style={style}>
      {mode === TextMode.Tag ? (
        <SearchTagListComponent text={query} onTagSelected={(tag) => onComplete(addTag(text, tag))} />
      ) : (
        <SearchProfileListComponent
          contactsMode
          text={query}
          onAccountSelected={(user) => onComplete(addMentioned(text, user))}
        />
      )}
    </View>
  );
}
