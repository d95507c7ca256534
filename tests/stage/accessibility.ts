import axe from 'axe-core';
import type { Page } from 'playwright-core';

/**
 * Finds accessibility problems for users of a keyboard or a screen reader: with axe, without its rules for
 * colours, and with two checks that axe lacks. Each result names the rule and the element.
 */
export async function findA11yIssues(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async () => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
      rules: {
        'color-contrast': { enabled: false },
        'link-in-text-block': { enabled: false },
        // An experimental rule, which wants every number on a player's card in the button's name.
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
