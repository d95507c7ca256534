import { useEffect, useRef, useState } from 'react';

import { TYPING_PAUSE_MS } from './useNameSuggestions';

/**
 * Debounce for a text field: a local copy of the parent's text. `report` is called after a pause in typing.
 * The copy is replaced when the parent changes the text or the `topic`.
 */
export function useDebouncedText(text: string, topic: string, report: ((text: string) => void) | undefined) {
  const [draft, setDraft] = useState(text);
  const [followed, setFollowed] = useState({ text, topic });
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pendingReport = useRef<() => void>(undefined);

  if (followed.text !== text || followed.topic !== topic) {
    setFollowed({ text, topic });
    setDraft(text);
  }

  function flush() {
    clearTimeout(pause.current);
    pendingReport.current?.();
    pendingReport.current = undefined;
  }

  // Reports text typed just before a change of topic at once, since it belongs to the old topic.
  useEffect(() => flush, [topic]);

  function type(typed: string) {
    setDraft(typed);
    clearTimeout(pause.current);
    pendingReport.current = () => {
      // The parent passes this text back. That must not overwrite letters typed in the meantime.
      setFollowed((now) => (now.topic === topic ? { text: typed, topic } : now));
      report?.(typed);
    };
    pause.current = setTimeout(flush, TYPING_PAUSE_MS);
  }

  return [draft, type] as const;
}
