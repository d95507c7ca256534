// @vitest-environment happy-dom
import type { ImageProps } from 'expo-image';
import { act, Suspense, use } from 'react';
import { expect, test, vi } from 'vitest';

import { draw } from '../../ui/testDrawing';
import { pictureStates } from './awaitedPictures';
import { Picture } from './Picture.tsx';

let image: ImageProps;
vi.mock('expo-image', () => ({ Image: (props: ImageProps) => void (image = props) }));

test('a capture waits for a picture that loads, and fails for a missing one until it is removed', () => {
  const view = document.createElement('div');
  const { rerender } = draw(<Picture source={{ uri: 'file:///face.png' }} />);
  image.onLayout!({ currentTarget: view } as never);
  image.onLoadStart!();
  expect(pictureStates(view as never)).toEqual(['loading']);
  act(() => image.onError!({ error: '' }));
  expect(pictureStates(view as never)).toEqual(['missing']);
  rerender(<Picture source={undefined} />);
  expect(pictureStates(view as never)).toEqual([]);
});

test('a capture still waits for a picture whose screen was frozen while it loaded', () => {
  const view = document.createElement('div');
  const never = new Promise<void>(() => {});
  const Frozen = ({ frozen }: { frozen: boolean }) => {
    if (frozen) use(never);
    return <Picture source={{ uri: 'file:///face.png' }} />;
  };
  const screen = (frozen: boolean) => (
    <Suspense>
      <Frozen frozen={frozen} />
    </Suspense>
  );
  const { rerender, unmount } = draw(screen(false));
  image.onLayout!({ currentTarget: view } as never);
  image.onLoadStart!();
  rerender(screen(true));
  rerender(screen(false));
  expect(pictureStates(view as never)).toEqual(['loading']);
  unmount();
  expect(pictureStates(view as never)).toEqual([]);
});
