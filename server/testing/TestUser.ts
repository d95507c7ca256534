import type { Session } from '../../app/platform/backend/protocol.ts';
import { LiveClient } from './LiveClient.ts';
import { Visitor } from './Visitor.ts';

export class TestUser extends Visitor {
  readonly id: string;
  readonly username: string;
  readonly email: string | null;
  readonly refreshToken: string;

  constructor(url: string, { user, token, refreshToken }: Session, username: string) {
    super(url, token);
    this.id = user.uid;
    this.username = username;
    this.email = user.email;
    this.refreshToken = refreshToken;
  }

  /** Needed after a test has moved the clock ahead by an hour or more, when the token has expired. */
  async renewToken(): Promise<void> {
    this.token = (await this.call('/auth/refresh', { refreshToken: this.refreshToken })).token;
  }

  /** Connects, and resolves when the server is ready to send pushes. */
  async openApp(): Promise<LiveClient> {
    const app = new LiveClient(this.url);
    await app.send({ type: 'hello', token: this.token ?? '' });
    await app.next();
    return app;
  }
}
