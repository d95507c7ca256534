import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { BAD_TOKEN_STATUS, type ErrorBody, type ErrorCode } from '../../app/platform/backend/protocol.ts';

const statuses: Partial<Record<ErrorCode, ContentfulStatusCode>> = {
  'auth/invalid-token': BAD_TOKEN_STATUS,
  'not-found': 404,
  'too-large': 413,
  'no-person': 422,
  'nothing-found': 422,
  'quota-exceeded': 507,
  unavailable: 503,
};

/** When a route throws this, the server responds with its `status` and `body`. */
export class ApiError extends Error {
  readonly code: ErrorCode;

  constructor(code: ErrorCode, message: string) {
    super(message);
    this.code = code;
  }

  get status(): ContentfulStatusCode {
    return statuses[this.code] ?? 400;
  }

  get body(): ErrorBody {
    return { code: this.code, message: this.message };
  }
}
