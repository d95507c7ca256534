/*
 * Shows what stands in for content while it loads, when there is none and when loading failed. The
 * pieces are independent of each other, and the only state serves to restart the second empty
 * view.
 */
import { useState } from 'react';

import { tr } from '../../app/i18n/tr';
import {
  BallActivityIndicator,
  Empty,
  emptySearchParams,
  LoaderPlaceholder,
  makeSearchLabel,
} from '../../app/ui';
import { LoadFailure } from '../../app/ui/placeholders/Empty';
import { Frame, Story } from '../Story';

export function PlaceholdersPage() {
  // Used as the key of the second empty view. Pressing its button goes from 0 to 1, React drops
  // the old instance and mounts a new one, and whatever the component does on mounting happens
  // again.
  const [round, setRound] = useState(0);
  return (
    <>
      <Story title="Loaders">
        <Frame>
          <BallActivityIndicator refreshHeight={100} />
        </Frame>
        <Frame>
          <LoaderPlaceholder text={makeSearchLabel('Moreno')} />
        </Frame>
      </Story>
      <Story title="Empty">
        <Frame>
          <Empty {...emptySearchParams} buttonTitle="No handler, so no button" alignTop />
        </Frame>
        <Frame height={420}>
          <Empty
            key={round}
            title="No squads yet"
            subtitle="Pick a formation and fill it with your favourite players"
            buttonTitle="Build a squad"
            onPress={() => setRound(round + 1)}
          />
        </Frame>
      </Story>
      <Story title="Failed">
        <Frame>
          <LoadFailure message={tr('errors.tryAgain')} />
        </Frame>
      </Story>
    </>
  );
}
