import { createElement } from 'react';
import { dialogs } from '../dialogs/dialogs';
import { showScreenDialog } from '../dialogs/drawnDialogs';
import { extensionFor } from '../files/fileNames';
import { files } from '../files/files';
import { platformTexts } from '../platformTexts';
import type { PhotoSources } from './photoSources';
import { mediaFailures, type PickedMedia } from './PickedMedia';
import { pictures } from './pictures';

/** The user has been told why, so to the caller it is a cancelled choice and no second message follows. */
function explained(reason: string): Error {
  dialogs.alert(undefined, reason);
  return new Error(mediaFailures.cancelled);
}

function chooseFile(capture: boolean): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept: 'image/*',
    hidden: true,
  });
  if (capture) input.setAttribute('capture', 'environment');
  // Safari sends no events to a field outside the page.
  document.body.append(input);
  return new Promise<File | undefined>((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  }).finally(() => input.remove());
}

async function fileDialog({ capture }: { capture: boolean }): Promise<PickedMedia> {
  const file = await chooseFile(capture);
  if (!file) throw new Error(mediaFailures.cancelled);
  const path = await files.write(file, extensionFor(file.type) ?? 'img');
  try {
    return { path, mime: file.type, ...(await pictures.measure(path)) };
  } catch {
    await files.remove(path);
    throw explained(platformTexts.unreadablePicture);
  }
}

export const photoSources: PhotoSources = {
  library: () => fileDialog({ capture: false }),

  async camera() {
    // Over plain HTTP a page gets no live camera, but a phone's browser still opens its camera app.
    if (!navigator.mediaDevices) {
      if ('capture' in HTMLInputElement.prototype) return fileDialog({ capture: true });
      throw explained(platformTexts.cameraUnavailable);
    }
    const { BrowserCamera } = await import('./BrowserCamera');
    const outcome = await showScreenDialog<PickedMedia | Error | undefined>((onDone) =>
      createElement(BrowserCamera, { onDone }),
    );
    if (!outcome) throw new Error(mediaFailures.cancelled);
    if (!(outcome instanceof Error)) return outcome;
    if (outcome.name === 'NotAllowedError') throw new Error(mediaFailures.pickerRefused);
    throw explained(
      outcome.name === 'NotFoundError' ? platformTexts.noCamera : platformTexts.cameraUnavailable,
    );
  },
};
