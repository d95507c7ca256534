import { toStored } from '../base/urls.ts';
import type { Context } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';

/** Requires that the caller uploaded the file to this server, which never fetches URLs from a client. */
export function ownUpload({ services, caller, origin }: Context, url: string | null | undefined) {
  const file = services.files.find(toStored(url ?? '', origin));
  return file?.ownerId === caller.id ? file : refuse('Upload the file first.');
}

export function ownPicture(context: Context, url: string | null | undefined) {
  const { address, width, height } = ownUpload(context, url);
  if (width === null || height === null) refuse('This file is not a picture.');
  return { address, width, height };
}
