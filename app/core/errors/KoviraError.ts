import { tr } from '../../i18n/tr';
import { reasonOf } from './reasonOf';

export type ErrorDomain = 'api' | 'common' | 'auth';

/** An error that can be shown to the user: `message` is already translated. */
export class KoviraError {
  readonly domain: ErrorDomain;
  readonly name: ErrorDomain;
  readonly message: string;
  readonly code?: string;

  constructor(domain: ErrorDomain, message: string, code?: string) {
    this.domain = domain;
    this.name = domain;
    this.message = message;
    this.code = code;
  }
}

// Apollo passes on network errors unchanged. Its own errors have these names.
const apolloErrors = [
  'CombinedGraphQLErrors',
  'CombinedProtocolErrors',
  'LocalStateError',
  'UnconventionalError',
];

/** Returns a new object each time, which would be shown again. Use `useMemo` to keep the same one. */
export function fromGraphQLError(failure: object): KoviraError;
export function fromGraphQLError(failure: unknown): KoviraError | undefined;
export function fromGraphQLError(failure: unknown): KoviraError | undefined {
  if (failure === undefined || failure === null) return undefined;
  const fromNetwork = failure instanceof Error && !apolloErrors.includes(failure.name);
  return new KoviraError(
    'api',
    reasonOf(failure) ?? tr('errors.tryAgain'),
    fromNetwork ? failure.name : 'GraphQLError',
  );
}
