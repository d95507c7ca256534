import { useQuery } from '@apollo/client/react';
import { StyleSheet, View } from 'react-native';

import { CURRENT_USER_PACKS_AND_REWARDS_QUERY } from '../../api/documents/users';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { ProfileCopilotScreen } from '../../tours/tours';
import { Badge, MovingView, Step, TouchableOpacityStep } from '../../ui';
import { profileTabs } from './profileTabs';

export const ProfileTabBarHeight = 50;

interface Props {
  index: number;
  onSelect(index: number): void;
  me: boolean;
}

export function ProfileTabBar({ index, onSelect, me }: Props) {
  const theme = useTheme();
  const styles = useStyles();
  const tour = ProfileCopilotScreen.getInstance();
  const { data } = useQuery(CURRENT_USER_PACKS_AND_REWARDS_QUERY, { skip: !me });
  const waiting: Partial<Record<string, number>> = { cards: (me && data?.user?.packs?.length) || 0 };
  return (
    <View role="tablist" style={styles.bar}>
      {profileTabs.map(({ key, title, TabIcon, step }, place) => {
        const tintColor = theme[place === index ? 'text-primary-color' : 'text-hint-color'];
        const count = waiting[key];
        return (
          <Step key={key} context={tour.getContext(step)} disabled={me}>
            <TouchableOpacityStep
              role="tab"
              aria-label={count ? `${title}, ${count}` : title}
              aria-selected={place === index}
              onPress={() => onSelect(place)}
              style={styles.tab}
            >
              <View>
                <TabIcon style={{ width: 24, height: 24, tintColor }} />
                {!!count && <Badge size={16} offset={-6} title={count} />}
              </View>
            </TouchableOpacityStep>
          </Step>
        );
      })}
      <MovingView
        style={[styles.indicator, { transform: [{ translateX: `${100 * index}%` }] }]}
        motion={{ transitionProperty: 'transform', transitionDuration: 200 }}
      />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    height: ProfileTabBarHeight,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme['border-basic-color-3'],
    backgroundColor: theme['background-basic-color-1'],
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', outlineOffset: -2 },
  indicator: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: `${100 / profileTabs.length}%`,
    height: 2,
    backgroundColor: theme['text-primary-color'],
  },
}));
