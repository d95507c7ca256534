import { useEffect, useState } from 'react';

import { files } from './files';

/**
 * Returns the URL from which a picture view can load `uri`, or undefined while a stored file is being opened.
 * For a missing file it returns `uri` itself, so that the view fails as it does for any broken URL.
 */
export function useFileUrl(uri: string | undefined): string | undefined {
  const [opened, setOpened] = useState<{ uri: string; url: string }>();
  const known = uri ? files.resolveNow(uri) : undefined;

  useEffect(() => {
    if (!uri || known !== undefined) return undefined;
    let wanted = true;
    void files
      .resolve(uri)
      .catch(() => uri)
      .then((url) => wanted && setOpened({ uri, url }));
    return () => {
      wanted = false;
    };
  }, [uri, known]);

  return known ?? (opened && opened.uri === uri ? opened.url : undefined);
}
