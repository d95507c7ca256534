import { lazy, Suspense } from 'react';

import { loadEngine } from '../../app/platform/drawing/loadEngine';
import { LoaderPlaceholder } from '../../app/ui';
import type * as drawingPages from './drawingPages';

/** A page that imports Skia. All such pages are one chunk: code shared by two would load before Skia. */
export function withEngine(name: keyof typeof drawingPages) {
  const Page = lazy(async () => {
    await loadEngine();
    return { default: (await import('./drawingPages'))[name] };
  });
  return () => (
    <Suspense fallback={<LoaderPlaceholder />}>
      <Page />
    </Suspense>
  );
}
