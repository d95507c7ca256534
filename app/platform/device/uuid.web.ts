import type * as Phones from './uuid';

// `crypto.randomUUID` is missing over plain HTTP, for example when a phone opens the page at home.
export const newUuid: typeof Phones.newUuid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const [random = 0] = crypto.getRandomValues(new Uint8Array(1));
    return (place === 'x' ? random & 15 : (random & 3) | 8).toString(16);
  });
