// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { RemoteImage } from '../../core/media/RemoteImage';
import { draw, fireEvent } from '../../ui/testDrawing';
import { createBackgroundFromSource } from '../model/backgrounds';
import { BackgroundComponent } from './BackgroundComponent';

const background = createBackgroundFromSource(new RemoteImage('https://pictures.test/pitch.jpg'));

test.each([
  ['covers a panel that was made for it', { naturalWidth: 1080, naturalHeight: 1350 }, 'cover'],
  ['is shown whole on a panel of another shape', { naturalWidth: 1080, naturalHeight: 1300 }, 'contain'],
])('a picture %s', (_, size, fit) => {
  const { container } = draw(
    <BackgroundComponent background={background} panel={{ width: 390, height: 488 }} />,
  );
  const image = container.querySelector('img')!;
  for (const [side, value] of Object.entries(size)) Object.defineProperty(image, side, { value });
  fireEvent.load(image);
  expect(image.style.objectFit).toBe(fit);
});
