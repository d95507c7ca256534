import { html } from 'hono/html';

import { APP_SCHEME } from '../../app/platform/backend/protocol.ts';
import type { Markup } from './layout.ts';

/** The URL of the web app: "/" if this server serves it, undefined if there is none. */
export type WebApp = string | undefined;

/** Only a phone can have the app installed. */
export function isPhone(request: Request): boolean {
  return /Android|iPhone|iPad/.test(request.headers.get('user-agent') ?? '');
}

/** Renders the buttons that open the app. `query` is empty or starts with "?". */
export function openInApp(request: Request, webApp: WebApp, query = ''): Markup {
  const installed = `${APP_SCHEME}://${query}`;
  if (webApp === undefined) return html`<a class="button" href="${installed}">Open Kovira</a>`;
  return html`<a class="button" href="${webApp + query}">Open Kovira</a>
    ${isPhone(request) && html`<a class="button quiet" href="${installed}">I have the app installed</a>`}`;
}
