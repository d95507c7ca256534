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

export interface GraphQLResponse<Data> {
  data?: Data | null;
  errors?: { message: string }[];
}

/** An HTTP client for a test server, with or without a token. */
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

  /** Throws an error with `status` and `code` if the server responds with one. */
  async call<Path extends keyof Calls>(
    path: Path,
    body: Calls[Path]['request'],
  ): Promise<Calls[Path]['response']> {
    return bodyOf(await this.#post(path, body));
  }

  /** Returns the file's URL. */
  async upload(bucket: Bucket, path: string, bytes: Uint8Array): Promise<string> {
    const response = await this.fetch(filePath(bucket, path), { method: 'PUT', body: new Uint8Array(bytes) });
    return (await bodyOf<UploadResponse>(response)).url;
  }

  /**
   * Returns the complete response, with its errors. Each call has a new idempotency key, unless `extensions`
   * has one.
   */
  async send<Data, Variables>(
    document: TypedDocumentNode<Data, Variables> | string,
    variables?: NoInfer<Variables>,
    extensions?: MutationExtensions,
  ): Promise<GraphQLResponse<Data>> {
    const query = typeof document === 'string' ? document : print(document as DocumentNode);
    const body = { query, variables, extensions: { idempotencyKey: randomUUID(), ...extensions } };
    const response = await this.#post('/graphql', body);
    return response.status === 400 ? response.json() : bodyOf(response);
  }

  /** Returns the data. Throws if the response has errors. */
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

async function bodyOf<Body>(response: Response): Promise<Body> {
  if (response.ok) return response.json();
  const { code, message }: ErrorBody = await response.json();
  throw Object.assign(new Error(message), { code, status: response.status });
}
