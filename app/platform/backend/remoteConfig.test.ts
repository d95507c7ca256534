import { expect, test, vi } from 'vitest';

import { remoteConfig } from './remoteConfig';

test('fetched values win over defaults unless they are unreadable, and outlast a failed fetch', async () => {
  const fetched = vi.spyOn(globalThis, 'fetch');
  const read = () => {
    const { price, tax, limit, ads } = remoteConfig.getAll();
    return [price?.asNumber(), tax?.asNumber(), limit?.asNumber(), ads?.asBoolean()];
  };
  await remoteConfig.setDefaults({ price: 130, tax: 0.01, limit: 10, ads: true });
  expect(read()).toEqual([130, 0.01, 10, true]);

  fetched.mockResolvedValueOnce(Response.json({ price: 'cheap', tax: '0', ads: false }));
  await remoteConfig.fetchAndActivate();
  expect(read()).toEqual([130, 0, 10, false]);

  fetched.mockResolvedValueOnce(Response.json({ tax: 1 }, { status: 500 }));
  await expect(remoteConfig.fetchAndActivate()).rejects.toThrow('500');
  expect(read()).toEqual([130, 0, 10, false]);
});
