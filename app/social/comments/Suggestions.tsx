import { SearchProfileListComponent } from '../people/SearchProfileListComponent';
import { addMentioned, addTag, TextMode, textMode } from '../posts/postText';
import { SearchTagListComponent } from '../tags/SearchTagListComponent';

interface Props {
  text: string;
  /** Gets the whole text, with its last word completed. */
  onComplete: (text: string) => void;
}

/** The tags or users that fit the word at the end of a text; nothing for a plain word. */
export function Suggestions({ text, onComplete }: Props) {
  const { mode, query } = textMode(text);
  if (mode === TextMode.None) return null;
  return mode === TextMode.Tag ? (
    <SearchTagListComponent text={query} onTagSelected={(tag) => onComplete(addTag(text, tag))} />
  ) : (
    <SearchProfileListComponent
      contactsMode
      text={query}
      onAccountSelected={(user) => onComplete(addMentioned(text, user))}
    />
  );
}
