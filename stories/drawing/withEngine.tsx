import { lazy, Suspense } from 'react';

import { loadEngine } from '../../app/platform/drawing/loadEngine';
import { LoaderPlaceholder } from '../../app/ui';
import type * as drawingPages from './drawingPages';

/** A page that imports Skia. They are one download: what two shared would be loaded before the engine. */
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
