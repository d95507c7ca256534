import { hasTexts, isListOf, StoredValue } from '../core/storage';

export interface NameOption {
  title: string;
  /** The player's full name, by which his cards are found. */
  subtitle: string;
}

export type Notice = 'loading' | 'noResults' | 'startTyping';

export const SHORTEST_NAME = 3;

const recentNamesKept = 11;
/** Who has chosen this many knows how the field works. */
const choicesOfAnOldHand = 5;

export const recentNames = new StoredValue<readonly NameOption[]>(
  'SearchInput_player',
  () => [],
  isListOf(hasTexts('title', 'subtitle')),
);

export function rememberName(option: NameOption): void {
  recentNames.update((recent) =>
    [option, ...recent.filter(({ title }) => title !== option.title)].slice(0, recentNamesKept),
  );
}

/** Behind two blanks a name goes on with its other spellings. */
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

/** What the field offers: names, or one row that says why there are none. */
export function offersOf({
  text,
  recent,
  hideRecent,
  found,
  searching,
}: Field): readonly NameOption[] | Notice {
  if (text === '') {
    if (recent.length > 0 && !hideRecent) return recent;
    return recent.length < choicesOfAnOldHand ? 'startTyping' : [];
  }
  if (found.length > 0) return found;
  if (searching) return 'loading';
  return text.length >= SHORTEST_NAME ? 'noResults' : [];
}
