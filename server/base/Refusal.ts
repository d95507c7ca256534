import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { BAD_TOKEN_STATUS, type RefusalBody, type RefusalCode } from '../../app/platform/backend/protocol.ts';

const statuses: Partial<Record<RefusalCode, ContentfulStatusCode>> = {
  'auth/invalid-token': BAD_TOKEN_STATUS,
  'not-found': 404,
  'too-large': 413,
  'no-person': 422,
  'nothing-found': 422,
  'quota-exceeded': 507,
  unavailable: 503,
};

/** Thrown in a route, it becomes the answer. */
export class Refusal extends Error {
  readonly code: RefusalCode;

  constructor(code: RefusalCode, message: string) {
    super(message);
    this.code = code;
  }

  get status(): ContentfulStatusCode {
    return statuses[this.code] ?? 400;
  }

  get body(): RefusalBody {
    return { code: this.code, message: this.message };
  }
}
