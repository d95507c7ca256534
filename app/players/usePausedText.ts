import { useEffect, useRef, useState } from 'react';

import { TYPING_PAUSE_MS } from './useNameOffers';

/**
 * A field's own copy of its owner's text. The owner hears of typing after a pause, and the copy follows when
 * the owner changes the text or its `topic`.
 */
export function usePausedText(text: string, topic: string, report: ((text: string) => void) | undefined) {
  const [draft, setDraft] = useState(text);
  const [followed, setFollowed] = useState({ text, topic });
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const owed = useRef<() => void>(undefined);

  if (followed.text !== text || followed.topic !== topic) {
    setFollowed({ text, topic });
    setDraft(text);
  }

  function settle() {
    clearTimeout(pause.current);
    owed.current?.();
    owed.current = undefined;
  }

  // What was typed just before a change of topic still belongs to the old one.
  useEffect(() => settle, [topic]);

  function type(typed: string) {
    setDraft(typed);
    clearTimeout(pause.current);
    owed.current = () => {
      // The owner's echo must not undo a letter that is typed meanwhile.
      setFollowed((now) => (now.topic === topic ? { text: typed, topic } : now));
      report?.(typed);
    };
    pause.current = setTimeout(settle, TYPING_PAUSE_MS);
  }

  return [draft, type] as const;
}
