// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { draw } from '../../ui/testDrawing';
import { arePicturesLoading, useAwaitedPicture } from './awaitedPictures';

test('a picture that is taken away while it loads holds up no capture', () => {
  let awaited: ReturnType<typeof useAwaitedPicture>;
  function Picture({ isEmpty = false }) {
    awaited = useAwaitedPicture(isEmpty, 0);
    return null;
  }
  const { rerender } = draw(<Picture />);
  awaited!.onLoadStart();
  expect(arePicturesLoading()).toBe(true);
  rerender(<Picture isEmpty />);
  expect(arePicturesLoading()).toBe(false);
});
