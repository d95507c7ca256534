/*
 * Draws one regular squad in a list: the shared row gets the formation as its description,
 * chemistry stars and the repost button at its end, and the ratings and price below. The price is
 * for the platform in the viewer's profile, whereas a fantasy squad is priced for its own. An
 * unknown formation leaves the description empty.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet } from 'react-native';

import type { SquadList } from '../../api/generated/squadFragments';
import { chemistryStars } from '../../cards/slots/chemistryPictures';
import { rootStore } from '../../core/rootStore';
import { useTheme } from '../../core/theme/ThemeContext';
import { calcStarCount, formationCards } from '../../game/tables';
import { RepostSquadButton } from '../../social/posts/RepostSquadButton';
import { Picture, Postponed, TimeAgo } from '../../ui';
import { SquadInfo, SquadInfoHeight } from '../pitch/SquadInfo';
import { listedPrice, teamChemistryStars } from './rowFacts';
import type { SquadLinks } from './squadLinks';
import { SquadRow } from './SquadRow';

/**
 * An observer because it reads the profile from the root store during render: a change of platform
 * must update the price even though `item` and `links` stay the same.
 */
export const SquadListItem = observer(function SquadListItem({
  item,
  links,
}: {
  item: SquadList;
  links: SquadLinks;
}) {
  const { platform } = rootStore.profile;
  const tintColor = useTheme()['text-primary-color'];
  // `newChemistry` decides whether the stars are shown at all and is also passed to `SquadInfo`,
  // so both parts of the row follow the same flag.
  const { rating, chemistry, newChemistry } = item;
  return (
    <SquadRow
      squad={item}
      links={links}
      description={formationCards.find(({ name }) => name === item.formation)?.title ?? ''}
      onPress={() => links.onSquadPress(item)}
      accessory={
        <>
          {newChemistry && (
            <Picture
              source={chemistryStars(teamChemistryStars(chemistry))}
              style={[styles.stars, { tintColor }]}
            />
          )}
          {/* It looks like a button, so a tap on it must not open the squad. */}
          <Pressable accessible={false} tabIndex={-1}>
            <RepostSquadButton
              optionalImage
              squadCount={item.copiesCount}
              time={<TimeAgo time={item.updated} bare />}
              style={styles.copies}
            />
          </Pressable>
        </>
      }
    >
      <Postponed of={item} style={styles.info}>
        <SquadInfo
          {...{ rating, chemistry, newChemistry, platform }}
          stars={calcStarCount(rating)}
          price={listedPrice(item, platform)}
        />
      </Postponed>
    </SquadRow>
  );
});

/**
 * The fixed height of `info` reserves the space of `SquadInfo`, so the row doesn't change size
 * when the postponed content appears.
 */
const styles = StyleSheet.create({
  stars: { width: 28, height: 28 },
  copies: { marginHorizontal: 0 },
  info: { height: SquadInfoHeight },
});
