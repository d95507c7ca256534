import { hasTexts, isListOf, StoredValue } from '../core/storage';

export interface NameOption {
  title: string;
  /** The player's full name, which finds the cards. */
  subtitle: string;
}

export type Notice = 'loading' | 'noResults' | 'startTyping';

export const MIN_NAME_LENGTH = 3;

const RECENT_NAMES_KEPT = 11;
/** A user who has chosen this many names needs no hint any more. */
const CHOICES_WITH_HINT = 5;

export const recentNames = new StoredValue<readonly NameOption[]>(
  'SearchInput_player',
  () => [],
  isListOf(hasTexts('title', 'subtitle')),
);

export function rememberName(option: NameOption): void {
  recentNames.update((recent) =>
    [option, ...recent.filter(({ title }) => title !== option.title)].slice(0, RECENT_NAMES_KEPT),
  );
}

/** The server's `name` has other spellings after two spaces. */
export const optionOf = ({ name, fullname }: { name: string; fullname: string }): NameOption => ({
  title: name.split('  ')[0]!,
  subtitle: fullname,
});

interface Field {
  text: string;
  recent: readonly NameOption[];
  hideRecent?: boolean;
  found: readonly NameOption[];
  searching: boolean;
}

/** The options below the field: names, or a notice that says why there are none. */
export function suggestionsFor({
  text,
  recent,
  hideRecent,
  found,
  searching,
}: Field): readonly NameOption[] | Notice {
  if (text === '') {
    if (recent.length > 0 && !hideRecent) return recent;
    return recent.length < CHOICES_WITH_HINT ? 'startTyping' : [];
  }
  if (found.length > 0) return found;
  if (searching) return 'loading';
  return text.length >= MIN_NAME_LENGTH ? 'noResults' : [];
}
