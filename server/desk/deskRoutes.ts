import { Hono } from 'hono';
import { z } from 'zod';

import { formBody } from '../base/requestBody.ts';
import { localhostOnly } from '../base/localhostOnly.ts';
import { pageResponse } from '../pages/layout.ts';
import type { PushContent } from '../push/Push.ts';
import type { Services } from '../Services.ts';
import { findUser } from '../users/users.ts';
import { deskPage, type Desk, type PushForm } from './deskPage.ts';

const blankForm: PushForm = {
  to: '',
  title: 'Kovira',
  body: 'A test from the desk',
  data: '{"type": "feed"}',
};

export function deskRoutes({ db, emails, push }: Services): Hono {
  function show(form: PushForm, outcome?: Desk['outcome']) {
    const online = push.usersOnline().map((id) => ({ id, username: findUser(db, id)?.username ?? id }));
    return pageResponse(deskPage({ emails: emails.latest(), online, form, outcome }));
  }

  function send({ to, title, body, data: dataText }: PushForm): Desk['outcome'] {
    const data = parseData(dataText);
    if (!data)
      return { sent: false, text: `The data must be a JSON object of strings, such as ${blankForm.data}.` };
    const receivers = push.usersOnline().filter((uid) => to === '' || uid === to);
    if (receivers.length === 0)
      return { sent: false, text: 'Not sent: a push reaches only apps that are open.' };
    // The type is not checked, so that developers can also send what the app doesn't know.
    const content = { notification: { title, body }, data } as PushContent;
    for (const uid of receivers) push.send(uid, content);
    return { sent: true, text: `Sent to ${receivers.length} ${receivers.length === 1 ? 'user' : 'users'}.` };
  }

  // Only for this machine: the emails contain links that reset passwords.
  return new Hono()
    .use('/desk', localhostOnly, async (c, next) => {
      await next();
      // Prevents clickjacking: another site could embed the desk in an invisible frame.
      c.header('x-frame-options', 'DENY');
    })
    .get('/desk', () => show(blankForm))
    .post('/desk', async (c) => {
      const form = { ...blankForm, ...(await formBody(c.req.raw)) };
      return show(form, send(form));
    });
}

function parseData(text: string): Record<string, string> | undefined {
  try {
    return z.record(z.string(), z.string()).parse(JSON.parse(text || '{}'));
  } catch {
    return undefined;
  }
}
