import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  remoteClubsIcon,
  remoteLeaguesIcon,
  remoteNationsIcon,
  shortCardFace,
} from '../../cards/cardSources';
import { PlaystylePlus } from '../../cards/seasons24to25/PlaystylePlus';
import { PlayerChemistry } from '../../cards/slots/PlayerChemistry';
import { envSettings } from '../../core/envSettings';
import { radius, space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { PlayerListItem_HEIGHT } from '../../game/enums';
import { isHeroCard, playerDescription, playerPrice } from '../../game/tables';
import { Picture, Postponed, Text, Touchable } from '../../ui';
import { LikedSocialBar } from '../LikedSocialBar';
import type { PlayerLinks } from '../usePlayerLinks';
import type { ListedPlayer } from './listedPlayer';
import { PlayerPrice } from './PlayerPrice';
import { TeamChemistryDiff } from './TeamChemistryDiff';

interface Props extends PlayerLinks {
  item: ListedPlayer;
  platform: string;
  onPress(player: ListedPlayer): void;
}

const disguise = envSettings.blurFaces ? 'grey' : undefined;

function titleOf({ shortname, rating, position, altPositions }: ListedPlayer): string {
  return `${shortname} ${rating} (${[position, ...altPositions.map(({ id }) => id)].join(', ')})`;
}

export const PlayerListItem = memo(function PlayerListItem({ item, platform, onPress, ...links }: Props) {
  return (
    <View style={useFrame().item}>
      <Postponed of={item} standIn={<LightRow item={item} />} style={styles.top}>
        <Touchable onPress={() => onPress(item)} style={styles.row}>
          <Portrait item={item} />
          <View style={styles.texts}>
            <Text category="s2" numberOfLines={1}>
              {titleOf(item)}
            </Text>
            <Text category="c1" appearance="hint" numberOfLines={2}>
              {playerDescription(item)}
            </Text>
          </View>
          <PlayerAccessoryItem item={item} platform={platform} />
        </Touchable>
      </Postponed>
      <LikedSocialBar
        item={item}
        style={styles.social}
        onCommentPress={() => links.onComment(item)}
        onLikedListPress={() => links.onLikedList(item)}
        onPlayerPostsPress={() => links.onPlayerPosts(item)}
        onUsernamePress={links.onUsernamePress}
      />
    </View>
  );
});

function LightRow({ item }: { item: ListedPlayer }) {
  return (
    <View style={styles.row}>
      <View style={[styles.portrait, { backgroundColor: item.playerVersion.startColor }]} />
      <Text category="s2" numberOfLines={1} style={styles.texts}>
        {titleOf(item)}
      </Text>
    </View>
  );
}

const bottomLeft = { x: 0, y: 1 };
const topRight = { x: 1, y: 0 };

function Portrait({ item }: { item: ListedPlayer }) {
  const { startColor, centerColor, endColor, barColor, textColor } = item.playerVersion;
  const face = shortCardFace(item);
  return (
    <View>
      <LinearGradient
        colors={centerColor ? [startColor, centerColor, endColor] : [startColor, endColor]}
        start={bottomLeft}
        end={topRight}
        style={styles.portrait}
      >
        {face !== '' && (
          <Picture
            source={{ uri: face }}
            fit="contain"
            tintColor={disguise}
            style={StyleSheet.absoluteFill}
          />
        )}
      </LinearGradient>
      <PlaystylePlus
        playstyles={item.playstylePlusList}
        cardWidth={2 * side}
        cardHeight={side}
        tintColor={barColor}
        borderColor={textColor}
        style={styles.playstyles}
      />
    </View>
  );
}

function PlayerAccessoryItem({ item, platform }: Pick<Props, 'item' | 'platform'>) {
  const { season } = item.playerVersion;
  const badge = isHeroCard(item)
    ? remoteLeaguesIcon(item.league, season)
    : remoteClubsIcon(item.club, season);
  return (
    <>
      <View>
        {!item.owner && (
          <PlayerPrice
            platform={platform}
            untradeable={item.untradeable}
            price={playerPrice(item, platform)}
          />
        )}
        {item.personalChemistry !== undefined && (
          <View style={styles.chemistry}>
            <PlayerChemistry value={item.personalChemistry} style={styles.badge} />
            <TeamChemistryDiff
              value={item.totalTeamChemistry ?? 0}
              difference={item.teamChemistryDiff ?? 0}
            />
          </View>
        )}
      </View>
      <View>
        <Picture
          source={remoteNationsIcon(item.nation, item.season).imageSource}
          fit="contain"
          style={styles.badge}
        />
        <Picture source={badge.imageSource} fit="contain" tintColor={disguise} style={styles.badge} />
      </View>
    </>
  );
}

const side = PlayerListItem_HEIGHT;

const styles = StyleSheet.create({
  top: { height: side },
  row: {
    height: side,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(3),
    outlineOffset: -2,
  },
  portrait: { width: side, height: side, overflow: 'hidden', borderRadius: radius.small },
  playstyles: { position: 'absolute', left: '80%', top: 0, bottom: 0, justifyContent: 'center' },
  social: { paddingHorizontal: space(1) },
  texts: { flex: 1 },
  chemistry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 2 },
  badge: { width: 25, height: 25 },
});

const useFrame = makeStyles((theme) => ({
  item: {
    paddingTop: space(2),
    paddingBottom: 6,
    borderBottomWidth: 1,
    borderBottomColor: theme['border-basic-color-3'],
  },
}));
