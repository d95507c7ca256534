import { useEffect, useState } from 'react';

interface Copy {
  url?: string;
  made: Promise<string>;
}

const MAX_COPIES = 400;
const copies = new Map<string, Copy>();

async function paint(url: string, color: string): Promise<string> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  // Only icons are tinted. With the normal priority they would load after all photos of the page.
  image.fetchPriority = 'high';
  image.src = url;
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), {
    width: image.naturalWidth,
    height: image.naturalHeight,
  });
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.drawImage(image, 0, 0);
  context.globalCompositeOperation = 'source-in';
  context.fillStyle = color;
  context.fillRect(0, 0, canvas.width, canvas.height);
  return canvas.toDataURL();
}

function copyOf(key: string, url: string, color: string): Copy {
  const known = copies.get(key);
  if (known) return known;
  const copy: Copy = {
    made: paint(url, color).then(
      (painted) => (copy.url = painted),
      () => {
        // The view gets the original URL, which fails too, and reports the error. The next view retries.
        copies.delete(key);
        return url;
      },
    ),
  };
  copies.set(key, copy);
  if (copies.size > MAX_COPIES) copies.delete(copies.keys().next().value!);
  return copy;
}

/** For the browser: the URL of a recoloured copy of a picture. Copies are cached by picture and colour. */
export function useTintedUrl(url: string | undefined, color: string | undefined): string | undefined {
  const key = `${color} ${url}`;
  const [last, setLast] = useState(() => ({ of: url, url: copies.get(key)?.url }));

  useEffect(() => {
    if (url === undefined || !color) return;
    let wanted = true;
    void copyOf(key, url, color).made.then((painted) => {
      if (wanted) setLast((before) => (before.url === painted ? before : { of: url, url: painted }));
    });
    return () => {
      wanted = false;
    };
  }, [key, url, color]);

  if (url === undefined || !color) return url;
  // The previous colour stays until the new copy is ready. Otherwise the picture would flicker.
  return copies.get(key)?.url ?? (last.of === url ? last.url : undefined);
}
