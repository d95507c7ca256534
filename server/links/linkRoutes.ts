import { Hono } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';

import { SHORT_LINK_PATH } from '../../app/platform/backend/protocol.ts';
import { callerOf } from '../accounts/bearer.ts';
import { ApiError } from '../base/ApiError.ts';
import { serveCall } from '../base/requestBody.ts';
import { originOf, toAbsolute, toStored } from '../base/urls.ts';
import { pageResponse } from '../pages/layout.ts';
import { isPhone, openInApp, type WebApp } from '../pages/openInApp.ts';
import type { Services } from '../Services.ts';
import { addShortLink, findShortLink } from './shortLinks.ts';

const text = z.string();
const linkRequest = z.object({
  link: z.url(),
  title: text,
  description: text,
  imageUrl: text,
  campaign: text,
});

export function linkRoutes(services: Services, webApp: WebApp): Hono {
  const { db } = services;
  const routes = new Hono();

  serveCall(routes, '/links/create', linkRequest, (body, request) => {
    const origin = originOf(request);
    const { uid } = callerOf(services, request);
    const code = addShortLink(db, uid, { ...body, imageUrl: toStored(body.imageUrl, origin) });
    return { url: `${origin}${SHORT_LINK_PATH}/${code}` };
  });

  serveCall(routes, '/links/resolve', z.object({ code: text }), ({ code }) => {
    const found = findShortLink(db, code);
    if (!found) throw new ApiError('not-found', 'There is no such link.');
    return { link: found.link };
  });

  // Responds with a page instead of a redirect, because chat apps read the link's preview from it.
  routes.get(`${SHORT_LINK_PATH}/:code`, (c) => {
    const request = c.req.raw;
    const found = findShortLink(db, c.req.param('code'));
    if (!found) {
      const lead = 'It may have been mistyped, or the person who shared it has deleted their account.';
      return pageResponse({
        status: 404,
        title: "This link doesn't work",
        lead,
        body: openInApp(request, webApp),
      });
    }
    // Uses only the query of the link, so a short link can never lead to another site.
    const query = new URL(found.link).search;
    const image = toAbsolute(found.imageUrl, originOf(request));
    const redirects = webApp !== undefined && !isPhone(request);
    return pageResponse({
      title: found.title,
      lead: found.description,
      head: html`<meta property="og:title" content="${found.title}" />
        <meta property="og:description" content="${found.description}" />
        <meta property="og:image" content="${image}" />
        ${redirects && html`<meta http-equiv="refresh" content="0; url=${webApp + query}" />`}`,
      body: html`${image && html`<img class="preview" src="${image}" alt="" />`}
      ${openInApp(request, webApp, query)}`,
    });
  });

  return routes;
}
