import { expect, test, vi } from 'vitest';

import { pictures } from '../../platform/media/pictures';
import { convertImageToJpg } from './jpegCopies';

vi.mock('../../platform/media/pictures', () => ({
  pictures: { measure: vi.fn(), redraw: async (_path: string, { size }: { size: object }) => size },
}));

test.each([
  ['a capture keeps its pixels', [1235, 900], [1235, 900]],
  ['a photo is shrunk to the size of the post', [4110, 2055], [1233, 617]],
])('%s', async (_what, [width, height], [newWidth, newHeight]) => {
  vi.mocked(pictures.measure).mockResolvedValue({ width: width!, height: height! });
  const image = { path: 'file:///a.png', mime: 'image/png', width: 411, height: 900 };
  expect(await convertImageToJpg(image)).toMatchObject({ width: newWidth, height: newHeight });
});
