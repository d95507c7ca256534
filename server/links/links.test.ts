import { expect, test } from 'vitest';

import type { LinkRequest } from '../../app/platform/backend/protocol.ts';
import { serverForEachTest } from '../testing/serverForEachTest.ts';

const server = await serverForEachTest({ appUrl: 'http://localhost:8081/' });

const request: LinkRequest = {
  link: 'https://kovira.example?playerId=12&season=25',
  title: 'Check out a player!',
  description: 'Get the app',
  imageUrl: `${server.url}/files/posts/a`,
  campaign: 'SharePlayer',
};

async function shorten(changes: Partial<LinkRequest> = {}) {
  return (await (await server.addUser('anonymous')).call('/links/create', { ...request, ...changes })).url;
}

test('a short link is short, has a preview and leads into the app', async () => {
  const url = await shorten();
  const code = url.replace(`${server.url}/l/`, '');
  expect(code).toHaveLength(4);
  expect(await server.stranger.call('/links/resolve', { code })).toEqual({ link: request.link });

  const page = await (await fetch(url.replace('localhost', '127.0.0.1'))).text();
  expect(page).toContain('content="0; url=http://localhost:8081/?playerId=12&amp;season=25"');
  expect(page).toContain(`og:image" content="${request.imageUrl.replace('localhost', '127.0.0.1')}"`);
});

test('on a phone the user can choose the installed app', async () => {
  const page = await (await fetch(await shorten(), { headers: { 'user-agent': 'iPhone' } })).text();
  expect(page).toContain('href="kovira://?playerId=12&amp;season=25"');
  expect(page).not.toContain('http-equiv="refresh"');
});

test('a short link neither leads to another site nor injects HTML', async () => {
  const attack = '"><script>alert(1)</script>';
  const url = await shorten({
    link: 'https://evil.example/?postId=1',
    title: attack,
    description: attack,
    imageUrl: attack,
  });
  expect(await (await fetch(url)).text()).not.toMatch(/evil\.example|<script>/);
});

test('a stranger cannot create a short link, and an unknown one is not found', async () => {
  await expect(server.stranger.call('/links/create', request)).rejects.toMatchObject({ status: 403 });
  await expect(server.stranger.call('/links/resolve', { code: 'none' })).rejects.toMatchObject({
    status: 404,
  });
  expect((await server.stranger.fetch('/l/none')).status).toBe(404);
});
