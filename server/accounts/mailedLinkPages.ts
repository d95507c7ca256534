import { Hono } from 'hono';
import { html } from 'hono/html';

import { PasswordValidator } from '../../app/accounts/validators.ts';
import { formBody, limitBody, SMALL_BODY } from '../base/requestBody.ts';
import { pageResponse, type Page } from '../pages/layout.ts';
import { openInApp, type WebApp } from '../pages/openInApp.ts';
import type { Services } from '../Services.ts';
import { PASSWORD_RULE } from './loginRules.ts';
import { addresseeOf, resetPassword, verifyEmail } from './mailedLinks.ts';

const expiredLinkPage: Page = {
  status: 410,
  title: 'This link no longer works',
  lead: 'It has expired, has already been used, or was sent to an address that has since changed. Request a new email in the app.',
};

/** The pages behind the links in verification and reset emails. */
export function mailedLinkPages(services: Services, webApp: WebApp): Hono {
  const routes = new Hono();
  const expiredLink = (request: Request) =>
    pageResponse({ ...expiredLinkPage, body: openInApp(request, webApp) });

  routes.get('/auth/verify', (c) => {
    const addressee = verifyEmail(services, c.req.query('code') ?? '');
    if (!addressee) return expiredLink(c.req.raw);
    return pageResponse({
      title: 'Your email address is verified',
      lead: `${addressee.email} is confirmed. Go back to the app: you can now post, like, comment and chat.`,
      body: openInApp(c.req.raw, webApp),
    });
  });

  routes.get('/auth/reset', (c) => {
    const addressee = addresseeOf(services, 'reset', c.req.query('code') ?? '');
    return addressee ? pageResponse(passwordForm(addressee.email)) : expiredLink(c.req.raw);
  });

  routes.post('/auth/reset', limitBody(SMALL_BODY), async (c) => {
    const code = c.req.query('code') ?? '';
    const { password = '' } = await formBody(c.req.raw);
    const addressee = addresseeOf(services, 'reset', code);
    if (!addressee) return expiredLink(c.req.raw);
    if (!PasswordValidator(password))
      return pageResponse(passwordForm(addressee.email, "That password won't work."));
    if (!(await resetPassword(services, code, password))) return expiredLink(c.req.raw);
    return pageResponse({
      title: 'Your password has been changed',
      lead: "You've been signed out on all devices. Sign in with your new password.",
      body: openInApp(c.req.raw, webApp),
    });
  });

  return routes;
}

function passwordForm(email: string, error?: string): Page {
  return {
    status: error ? 400 : 200,
    title: 'Choose a new password',
    lead: `For ${email}`,
    body: html`<form method="post">
      <input hidden autocomplete="username" value="${email}" />
      <label>
        New password
        <input
          type="password"
          name="password"
          autocomplete="new-password"
          aria-describedby="rule"
          required
          autofocus
        />
      </label>
      <small id="rule" role="${error ? 'alert' : 'note'}">${error} ${PASSWORD_RULE}</small>
      <button>Save password</button>
    </form>`,
  };
}
