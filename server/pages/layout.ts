/*
 * Renders the layout shared by the server's pages and serves its fonts. Styles and logo are put
 * together once, when the module loads, and are written into the page itself, while the font files
 * are fetched by separate requests. pageResponse combines them with the title, lead and content of
 * a page.
 */
import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { Hono } from 'hono';
import { html, raw } from 'hono/html';

import { resolvedThemes, type ThemeName, type ThemeToken } from '../../app/core/theme/themes.ts';

/** Built with `html`, which escapes all inserted values. */
export type Markup = ReturnType<typeof html>;

/**
 * Each key becomes a CSS variable, such as --ground, with the value that the theme has for the
 * token.
 */
const colours: Record<string, ThemeToken> = {
  ground: 'background-basic-color-1',
  card: 'background-basic-color-2',
  line: 'border-basic-color-3',
  edge: 'border-basic-color-4',
  text: 'text-basic-color',
  hint: 'text-hint-color',
  link: 'text-primary-color',
  success: 'text-success-color',
  danger: 'text-danger-color',
  accent: 'color-primary-default',
  'on-accent': 'text-control-color',
};

function palette(theme: ThemeName): string {
  const variables = Object.entries(colours).map(
    ([name, token]) => `--${name}:${resolvedThemes[theme][token]}`,
  );
  return `:root{color-scheme:${theme};${variables.join(';')}}`;
}

const fontFiles = { 400: '400Regular/OpenSans_400Regular', 700: '700Bold/OpenSans_700Bold' };
/**
 * Used for both the style rule and the route, so the two can't differ.
 */
const fontPath = (weight: string) => `/fonts/open-sans-${weight}.ttf`;
const fontFaces = Object.keys(fontFiles).map(
  (weight) =>
    `@font-face{font-family:'Open Sans';font-weight:${weight};font-display:swap;src:url(${fontPath(weight)})}`,
);

export function fontRoutes(): Hono {
  const routes = new Hono();
  for (const [weight, name] of Object.entries(fontFiles)) {
    // Looks the package up as require would, wherever it is installed. A missing font fails here,
    // when the routes are made, not at a later request.
    const file = createRequire(import.meta.url).resolve(`@expo-google-fonts/open-sans/${name}.ttf`);
    // Browsers may keep a font for 30 days: 30 * 86,400 seconds.
    const headers = { 'content-type': 'font/ttf', 'cache-control': 'public, max-age=2592000' };
    routes.get(fontPath(weight), async (c) => c.body(await readFile(file), 200, headers));
  }
  return routes;
}

const readBeside = (path: string) => readFileSync(new URL(path, import.meta.url), 'utf8');
const logo = readBeside('../../app/assets/images/logo.svg');
/**
 * raw keeps html from escaping the CSS, so no user input may go in here. The light palette comes
 * after the dark one and overrides it if the browser prefers light.
 */
const styles = raw(
  `<style>${fontFaces.join('')}${palette('dark')}@media(prefers-color-scheme:light){${palette('light')}}${readBeside('page.css')}</style>`,
);

export interface Page {
  title: string;
  lead: string;
  body?: Markup | Markup[];
  head?: Markup;
  status?: number;
}

/** Renders a page in the layout that all pages of the server share. */
export async function pageResponse({ title, lead, body, head, status = 200 }: Page): Promise<Response> {
  // Awaited because html returns a promise if an inserted value is one.
  const page = await html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <meta name="referrer" content="same-origin" />
        <title>${title} · Kovira</title>
        <link rel="icon" href="data:image/svg+xml,${encodeURIComponent(logo)}" />
        ${styles} ${head}
      </head>
      <body>
        <header><span aria-hidden="true">${raw(logo)}</span>Kovira</header>
        <main>
          <h1>${title}</h1>
          <p class="lead">${lead}</p>
          ${body}
        </main>
        <footer>
          <a href="/tutorial">Guide</a>
          <a href="/terms">Terms</a>
          <a href="/privacypolicy">Privacy</a>
          <a href="/credits">Credits</a>
        </footer>
      </body>
    </html>`;
  // Pages aren't cached, so a reload shows the current settings.
  const headers = { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' };
  return new Response(String(page), { status, headers });
}
