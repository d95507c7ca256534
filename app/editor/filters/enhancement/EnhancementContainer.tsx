/*
 * Requests the enhanced picture when the screen opens and keeps the outcome as one state of
 * `loading` and `path`. An empty `path` means that there is nothing to save or apply, and the
 * header's buttons depend on it. "Apply" hands the path over through the navigation store, from
 * which the opener of the screen takes it.
 */
import { useEffect, useLayoutEffect, useState } from 'react';

import { showError } from '../../../core/errors/flashMessages';
import { logError } from '../../../core/errors/logError';
import { safeFileUrl } from '../../../core/media/localFiles';
import { saveImageLocally } from '../../../core/media/sharing';
import type { ScreenProps } from '../../../core/navigation/feature';
import { close } from '../../../core/navigation/navigate';
import { useHandBack } from '../../../core/navigation/useHandBack';
import { rootStore } from '../../../core/rootStore';
import { tr } from '../../../i18n/tr';
import { loadImage } from '../../../platform/drawing/loadImage';
import { imageCache } from '../../../platform/files/imageCache';
import { enhanceImage } from '../../ai/aiImages';
import { HeaderButton } from '../../screen/HeaderButton';
import { Enhancement } from './Enhancement';

async function enhancedCopy(imagePath: string): Promise<string> {
  const { image_url } = await enhanceImage(imagePath);
  // Spaces are encoded before the address is used: "a b.png" becomes "a%20b.png". Other characters
  // stay as they are.
  const path = safeFileUrl(await imageCache.pathFor(image_url.replace(/ /g, '%20')));
  // Rejects if the file can't be shown, so that the user can't apply it.
  await loadImage(path);
  return path;
}

export function EnhancementContainer({ navigation, route }: ScreenProps<'imageEnhancement'>) {
  const { imagePath, size } = route.params;
  const [{ loading, path }, setOutcome] = useState({ loading: true, path: '' });
  const handBack = useHandBack();

  useEffect(() => {
    // Belongs to one run of the effect. After the cleanup a late outcome changes no state and
    // shows no error, though the request itself goes on.
    let mounted = true;
    enhancedCopy(imagePath).then(
      (enhanced) => mounted && setOutcome({ loading: false, path: enhanced }),
      (failure: unknown) => {
        if (!mounted) return;
        // Ends the waiting state but leaves the path empty, so the original stays visible while
        // saving and applying remain disabled.
        setOutcome({ loading: false, path: '' });
        logError('Unable to enhance image', failure);
        showError(tr('error'), tr('errors.tryAgain'));
      },
    );
    return () => {
      mounted = false;
    };
  }, [imagePath]);

  // Runs again when `path` changes, since the header's buttons capture it. Without that they would
  // stay disabled after the picture arrives.
  useLayoutEffect(() => {
    const apply = () => handBack(() => rootStore.navigation.pushFilteredImageUri(path));
    navigation.setOptions({
      headerBackVisible: false,
      headerLeft: () => <HeaderButton text={tr('common.cancel')} onPress={() => close(navigation, route)} />,
      headerTitle: () => (
        <HeaderButton
          icon="download-outline"
          accessibilityLabel={tr('screens.posts.saveImage')}
          disabled={!path}
          onPress={() => saveImageLocally(path)}
        />
      ),
      headerRight: () => <HeaderButton text={tr('common.apply')} disabled={!path} onPress={apply} />,
    });
  }, [navigation, route, handBack, path]);

  return (
    <Enhancement size={size} originalImagePath={imagePath} processedImagePath={path} loading={loading} />
  );
}
