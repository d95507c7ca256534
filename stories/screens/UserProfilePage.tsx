/*
 * Shows the profile in five states. Four get a ready record and differ in whose profile it is and
 * whether one award has a rank, while `loading` mounts the container with the user's answer still
 * pending.
 */
import type { Achievement } from '../../app/api/generated/userFragments';
import { Profile } from '../../app/profile/page/Profile';
import { CurrentUserProfile } from '../../app/profile/page/ProfileContainer';
import { InApp } from '../mock/InApp';
import { award, marta } from '../mock/records';
import { Variants } from '../Variants';

/**
 * Only the `sb` award varies, so even the `empty` variant has two awards with a value.
 */
const awards = (squadBattlesRank: number | null) => [
  award('wl', { rank: 110 }),
  award('rivals', { division: 1 }),
  award('sb', { rank: squadBattlesRank }),
];

const profile = (currentUser: boolean, achievements: Achievement[]) => (
  <InApp answers={{ user: 'pending', achievements, posts: [], players: [], squads: [] }}>
    <Profile profile={{ ...marta, currentUser }} pending={false} onRefresh={() => {}} />
  </InApp>
);

const variants = {
  me: profile(true, awards(43)),
  user: profile(false, awards(43)),
  loading: (
    <InApp answers={{ user: 'pending' }}>
      <CurrentUserProfile />
    </InApp>
  ),
  empty: profile(false, awards(null)),
  edit: profile(true, awards(null)),
};

export const UserProfilePage = () => <Variants of={variants} />;
