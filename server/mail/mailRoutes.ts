import { Hono } from 'hono';
import { z } from 'zod';

import type { MailTemplate } from '../../app/platform/backend/protocol.ts';
import { callerOf } from '../accounts/bearer.ts';
import { idempotencyKey, runOnce } from '../accounts/idempotency.ts';
import { serveCall } from '../base/requestBody.ts';
import { ApiError } from '../base/ApiError.ts';
import type { Services } from '../Services.ts';
import { SUPPORT_ADDRESS, type EmailContent } from './StoredEmails.ts';

const text = z.string();
const mail = z.object({
  to: text,
  idempotencyKey,
  template: z.discriminatedUnion('name', [
    z.object({
      name: z.literal('issue'),
      data: z.object({
        text,
        username: text,
        userId: text,
        appVersion: text,
        platform: text,
        timestamp: text,
      }),
    }),
    z.object({ name: z.literal('issue_autoreply'), data: z.object({ username: text, number: text }) }),
  ]),
});

export function mailRoutes(services: Services): Hono {
  const routes = new Hono();
  serveCall(routes, '/mail', mail, ({ to, template, idempotencyKey: key }, request) => {
    const { uid, email } = callerOf(services, request);
    // The app's support address is ignored, since it may have been built with another one than this server's.
    const isOwnAddress = to.toLowerCase() === email?.toLowerCase();
    const receiver = template.name === 'issue' ? SUPPORT_ADDRESS : isOwnAddress && email;
    if (!receiver)
      throw new ApiError('permission-denied', 'You can only send email to the support team or to yourself.');
    const { db, clock, emails } = services;
    return runOnce({ db, clock, uid, key, name: 'mail' }, () => ({
      id: emails.add(uid, receiver, contentFrom(template, uid)),
    }));
  });
  return routes;
}

function contentFrom({ name, data }: MailTemplate, uid: string): EmailContent {
  if (name === 'issue') {
    return {
      language: 'en',
      subject: `Issue report from ${data.username}`,
      // The id comes from the token, so nobody can send a report as another user.
      text: `${data.text}\n\nUser: ${data.username} (${uid})\nApp: ${data.appVersion} on ${data.platform}\nSent: ${data.timestamp}`,
    };
  }
  return {
    language: 'en',
    subject: `We have your report (${data.number})`,
    text: `Hello ${data.username},\n\nThank you for telling us. Your report number is ${data.number}. Please quote it if you write to us again.`,
  };
}
