import { createHmac, timingSafeEqual } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

import type { Clock } from '../base/Clock.ts';
import { newId } from '../base/newId.ts';
import { newSecret } from './secrets.ts';

/** The purpose is part of the signature, so a ticket can't be used as a token. */
type Purpose = 'session' | 'token' | 'ticket';

/** Signs tokens with a key that is created at the first start. Each data folder has its own. */
export class Signer {
  readonly #key: Buffer;
  readonly #clock: Clock;

  constructor(keyFile: string, clock: Clock) {
    if (!existsSync(keyFile) || readFileSync(keyFile).length === 0) {
      writeFileSync(keyFile, newSecret(), { mode: 0o600 });
    }
    this.#key = readFileSync(keyFile);
    this.#clock = clock;
  }

  sign(purpose: Purpose, subject: string, lifetime: number): string {
    const claims = JSON.stringify({ subject, expires: this.#clock.now() + lifetime, nonce: newId() });
    return this.#withSignature(purpose, Buffer.from(claims).toString('base64url'));
  }

  /** Returns the subject, or undefined if the text is forged or expired. */
  verify(purpose: Purpose, signed: string): string | undefined {
    const [payload = ''] = signed.split('.');
    const given = Buffer.from(signed);
    const expected = Buffer.from(this.#withSignature(purpose, payload));
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
    const claims: { subject: string; expires: number } = JSON.parse(
      Buffer.from(payload, 'base64url').toString(),
    );
    return claims.expires > this.#clock.now() ? claims.subject : undefined;
  }

  #withSignature(purpose: Purpose, payload: string): string {
    return `${payload}.${createHmac('sha256', this.#key).update(`${purpose}.${payload}`).digest('base64url')}`;
  }
}
