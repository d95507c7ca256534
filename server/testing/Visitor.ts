import { randomUUID } from 'node:crypto';
import { print, type DocumentNode } from 'graphql';
import type { TypedDocumentNode } from '@apollo/client';

import {
  filePath,
  type Bucket,
  type Calls,
  type MutationExtensions,
  type ErrorBody,
  type UploadResponse,
} from '../../app/platform/backend/protocol.ts';

export interface GraphAnswer<Data> {
  data?: Data | null;
  errors?: { message: string }[];
}

/** Talks to a server over real HTTP, with a token or without. */
export class Visitor {
  readonly url: string;
  token: string | undefined;

  constructor(url: string, token?: string) {
    this.url = url;
    this.token = token;
  }

  fetch(path: string, init: RequestInit = {}): Promise<Response> {
    const headers = { ...(this.token && { authorization: `Bearer ${this.token}` }), ...init.headers };
    return fetch(this.url + path, { ...init, headers });
  }

  /** A refusal rejects with an error that has `status` and `code`. */
  async call<Path extends keyof Calls>(
    path: Path,
    body: Calls[Path]['request'],
  ): Promise<Calls[Path]['response']> {
    return answerOf(await this.#post(path, body));
  }

  /** Answers the file's address. */
  async upload(bucket: Bucket, path: string, bytes: Uint8Array): Promise<string> {
    const response = await this.fetch(filePath(bucket, path), { method: 'PUT', body: new Uint8Array(bytes) });
    return (await answerOf<UploadResponse>(response)).url;
  }

  /** The whole answer, with its errors. Each is a wish of its own, unless its `extensions` have the key of another. */
  async send<Data, Variables>(
    document: TypedDocumentNode<Data, Variables> | string,
    variables?: NoInfer<Variables>,
    extensions?: MutationExtensions,
  ): Promise<GraphAnswer<Data>> {
    const query = typeof document === 'string' ? document : print(document as DocumentNode);
    const body = { query, variables, extensions: { idempotencyKey: randomUUID(), ...extensions } };
    const response = await this.#post('/graphql', body);
    return response.status === 400 ? response.json() : answerOf(response);
  }

  /** The data. An error in the answer rejects with its message. */
  async ask<Data, Variables>(
    document: TypedDocumentNode<Data, Variables> | string,
    variables?: NoInfer<Variables>,
    extensions?: MutationExtensions,
  ): Promise<Data> {
    const { data, errors } = await this.send(document, variables, extensions);
    if (errors) throw new Error(errors.map((error) => error.message).join('\n'));
    return data!;
  }

  #post(path: string, body: unknown): Promise<Response> {
    const headers = { 'content-type': 'application/json' };
    return this.fetch(path, { method: 'POST', headers, body: JSON.stringify(body) });
  }
}

async function answerOf<Answer>(response: Response): Promise<Answer> {
  if (response.ok) return response.json();
  const { code, message }: ErrorBody = await response.json();
  throw Object.assign(new Error(message), { code, status: response.status });
}
