import { useEffect, useState } from 'react';

import { files } from './files';

/**
 * The address from which a picture view can load `uri`; nothing for the moment it takes to open a stored file.
 * A file that is gone gives its own name back, so that the view fails as it does for any broken address.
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
