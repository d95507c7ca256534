/*
 * Serves the guides and notices as pages, with one route per path. An article is written when it
 * is requested, then each of its sections becomes a card in the shared layout.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';

import type { Settings } from '../settings/Settings.ts';
import type { Section } from './articles.ts';
import { guides } from './guides.ts';
import { pageResponse } from './layout.ts';
import { notices } from './notices.ts';

export function articleRoutes(settings: Settings): Hono {
  const routes = new Hono();
  for (const [path, write] of Object.entries({ ...guides, ...notices })) {
    routes.get(path, () => {
      // Read per request, so a changed price shows up without a restart.
      const { title, lead, sections } = write(settings.current());
      return pageResponse({ title, lead, body: sections.map(sectionCard) });
    });
  }
  return routes;
}

function sectionCard({ title, text, facts, links }: Section) {
  const rows = facts?.map(
    ([label, value]) =>
      html`<div>
        <dt>${label}</dt>
        <dd>${value}</dd>
      </div>`,
  );
  const anchors = links?.map(([label, url]) => html`<a href="${url}">${label}</a>`);
  // For a section without facts or links, the value here is undefined, which html renders as
  // nothing.
  return html`<section class="card">
    <h2>${title}</h2>
    <p>${text}</p>
    ${rows && html`<dl class="facts">${rows}</dl>`} ${anchors && html`<nav>${anchors}</nav>`}
  </section>`;
}
