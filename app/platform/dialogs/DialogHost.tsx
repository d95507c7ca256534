import { Fragment, useEffect, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

import { keyboard } from '../keyboard/keyboard';
import { ActionSheet } from './ActionSheet';
import { AlertDialog } from './AlertDialog';
import { dialogRequests, type DialogRequest } from './dialogRequests';
import { LookContext, type Look } from './look';

function draw(request: DialogRequest) {
  switch (request.kind) {
    case 'alert':
      return <AlertDialog {...request} />;
    case 'actionSheet':
      return <ActionSheet {...request} />;
    case 'screen':
      return request.screen;
  }
}

/** Renders the app's own dialogs and action sheets, the cropper and the browser's camera. */
export function DialogHost({ look }: { look: Look }) {
  const dialog = useSyncExternalStore(dialogRequests.subscribe, dialogRequests.current);

  useEffect(() => {
    // A phone's keyboard would cover the dialog's buttons.
    if (dialog && Platform.OS !== 'web') keyboard.dismiss();
  }, [dialog]);

  return (
    <LookContext value={look}>
      {dialog && <Fragment key={dialog.id}>{draw(dialog.request)}</Fragment>}
    </LookContext>
  );
}
