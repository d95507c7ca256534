import axe from 'axe-core';
import type { Page } from 'playwright-core';

/**
 * What keeps people out who use keys or a screen reader: axe's rules without colour, and two things that axe can't
 * know. Each is a rule and the element that breaks it.
 */
export async function findA11yIssues(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async () => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      rules: {
        'color-contrast': { enabled: false },
        'link-in-text-block': { enabled: false },
        // Still an experiment of axe's: it wants every number on a player's card in the button's name.
        'label-content-name-mismatch': { enabled: false },
        'target-size': { enabled: true },
      },
      resultTypes: ['violations'],
    });
    const found = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => [id, html] as const));

    for (const stop of document.querySelectorAll<HTMLElement>('[tabindex="0"], a[href], button:enabled')) {
      if (stop.closest('[inert]') || !stop.checkVisibility({ visibilityProperty: true })) continue;
      if (stop.closest('[aria-hidden=true]')) found.push(['tab stop in a hidden page', stop.outerHTML]);
      else if (stop.localName === 'div' && !stop.role)
        found.push(['tab stop without a role', stop.outerHTML]);
    }
    return found.map(
      ([rule, html]) => `${rule}: ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)}`,
    );
  });
}
