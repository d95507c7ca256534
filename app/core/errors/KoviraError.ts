import { tr } from '../../i18n/tr';
import { reasonOf } from './reasonOf';

export type ErrorDomain = 'api' | 'common' | 'auth';

/** A failure as the user is told it: `message` is already translated. */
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

// The client hands on a network failure as it is; its own failures are known by these names.
const clientFailures = [
  'CombinedGraphQLErrors',
  'CombinedProtocolErrors',
  'LocalStateError',
  'UnconventionalError',
];

/** Makes a new value each time, and a new value is shown again: keep it with `useMemo` while the failure is the same. */
export function fromGraphQLError(failure: object): KoviraError;
export function fromGraphQLError(failure: unknown): KoviraError | undefined;
export function fromGraphQLError(failure: unknown): KoviraError | undefined {
  if (failure === undefined || failure === null) return undefined;
  const fromNetwork = failure instanceof Error && !clientFailures.includes(failure.name);
  return new KoviraError(
    'api',
    reasonOf(failure) ?? tr('errors.tryAgain'),
    fromNetwork ? failure.name : 'GraphQLError',
  );
}
