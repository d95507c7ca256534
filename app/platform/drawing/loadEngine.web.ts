import type * as Phones from './loadEngine';

let loading: Promise<void> | undefined;

export const loadEngine: typeof Phones.loadEngine = () =>
  (loading ??= import('./browserEngine')
    .then(({ startEngine }) => startEngine())
    .catch((error) => {
      loading = undefined;
      throw error;
    }));
