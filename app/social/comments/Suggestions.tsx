import type { ComponentRef, RefObject } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { followArrows, takeOffer } from '../../platform/keyboard/textFields';
import { SearchProfileListComponent } from '../people/SearchProfileListComponent';
import { addMentioned, addTag, TextMode, textMode } from '../posts/postText';
import { SearchTagListComponent } from '../tags/SearchTagListComponent';

type Offers = ComponentRef<typeof View> | null;

interface Props {
  ref: RefObject<Offers>;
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

/** Enter's first choice in a text: the name that is offered. A tag may be a new one, and stays as it was typed. */
export const takeName = (text: string, offers: Offers): boolean =>
  textMode(text).mode === TextMode.Profile && takeOffer(offers);
