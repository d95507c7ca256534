import { StyleSheet, View } from 'react-native';

import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { ProfileCopilotScreen } from '../../tours/tours';
import { MovingView, Step, TouchableOpacityStep } from '../../ui';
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
  return (
    <View role="tablist" style={styles.bar}>
      {profileTabs.map(({ key, title, TabIcon, step }, place) => {
        const tintColor = theme[place === index ? 'text-primary-color' : 'text-hint-color'];
        return (
          <Step key={key} context={tour.getContext(step)} disabled={me}>
            <TouchableOpacityStep
              role="tab"
              aria-label={title}
              aria-selected={place === index}
              onPress={() => onSelect(place)}
              style={styles.tab}
            >
              <TabIcon style={{ width: 24, height: 24, tintColor }} />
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
