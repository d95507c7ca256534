import { expect, it, vi } from 'vitest';

import { RemoteImage } from './RemoteImage';

const appInfo = vi.hoisted(() => ({ system: 'web' }));
vi.mock('../../platform/device/appInfo', () => ({ appInfo }));

it.each([
  ['android', '/cache/a.png', 'file:///cache/a.png', true],
  ['android', 'file:///cache/a.png', 'file:///cache/a.png', true],
  ['android', 'https://kovira.example/a b.png', 'https://kovira.example/a b.png', false],
  ['android', 'content://media/7', 'content://media/7', true],
  ['android', '', '', false],
  ['ios', '/cache/a.png', '/cache/a.png', true],
  ['ios', 'ph://ABC', 'ph://ABC', true],
  ['web', 'blob:abc', 'blob:abc', false],
])('on %s, %s is the picture at %s', (system, url, uri, isLocalFile) => {
  appInfo.system = system;
  expect({ ...new RemoteImage(url) }).toEqual({ source: uri, uri, imageSource: { uri }, isLocalFile });
});

it('tells URLs from picture keys', () => {
  const texts = ['http://a', 'file:///a', 'ph://a', '/a', 'gold_rare'];
  expect(texts.filter((text) => !RemoteImage.isRemoteImageSource(text))).toEqual(['gold_rare']);
});
