import type * as Phones from './formFile';

export const formFile: typeof Phones.formFile = (bytes, name, type) => new File([bytes], name, { type });
