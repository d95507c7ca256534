import { useQuery } from '@apollo/client/react';
import { StyleSheet, View } from 'react-native';

import { ACTIVE_EVENTS_QUERY } from '../../api/documents/search';
import { hasTexts, isOneOf, useStorage } from '../../core/storage';
import { ProfilesViewMode } from '../../game/enums';
import { SearchUsersCopilotScreen } from '../../tours/tours';
import { useAutoStartCopilot } from '../../tours/useCopilot';
import { Step } from '../../ui/Step';
import { SearchProfileListComponent } from './SearchProfileListComponent';
import { eventForMode, type StandingEvent } from './standings';
import type { ListedUser } from './StandingValue';
import { UsersStandingsFilter } from './UsersStandingsFilter';

interface Props {
  text: string;
  nation?: { id: string } | null;
  club?: { id: string } | null;
  onNation: () => void;
  onClub: () => void;
  /** By default, a tap opens the user's profile. */
  onAccountSelected?: (user: ListedUser) => void;
}

const isMode = isOneOf(...Object.values(ProfilesViewMode).filter(Number.isInteger));
const isEvent = hasTexts('id', 'text');

/** The users ranked by their likes. The chosen period and event are stored on the device. */
export function UsersStandings({ text, nation, club, onNation, onClub, onAccountSelected }: Props) {
  useAutoStartCopilot(SearchUsersCopilotScreen.getInstance());
  const events = useQuery(ACTIVE_EVENTS_QUERY, { fetchPolicy: 'cache-and-network' }).data?.events ?? [];
  const [mode, setMode] = useStorage<ProfilesViewMode>('usersStandingOrder', ProfilesViewMode.Weekly, isMode);
  const [event, setEvent] = useStorage<StandingEvent | null>('usersStandingEvent', null, isEvent);

  function changeMode(next: ProfilesViewMode) {
    setEvent(eventForMode(next, event, events));
    setMode(next);
  }

  return (
    <View style={styles.tab}>
      <SearchProfileListComponent
        text={text}
        mode={mode}
        eventId={event?.id}
        nation={nation?.id}
        club={club?.id}
        onAccountSelected={onAccountSelected}
      />
      <Step context={SearchUsersCopilotScreen.getInstance().getContext('UserFilterPanel')}>
        <UsersStandingsFilter
          mode={mode}
          onChangeMode={changeMode}
          event={event}
          events={events}
          onChangeEvent={setEvent}
          hasNation={!!nation}
          hasClub={!!club}
          onNation={onNation}
          onClub={onClub}
        />
      </Step>
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
