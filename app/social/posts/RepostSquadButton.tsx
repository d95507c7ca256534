import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Icon, Text, Touchable, TouchArea } from '../../ui';

interface RepostSquadButtonProps {
  /** How often the squad was copied. Without it, the button shows the icon for copying and no count. */
  squadCount?: number;
  time?: ReactNode;
  /** Hides icon and count while nobody has copied the squad. */
  optionalImage?: boolean;
  tintColor?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function RepostSquadButton(props: RepostSquadButtonProps) {
  const { squadCount, time, optionalImage, onPress } = props;
  const quiet = useTheme()['color-primary-100'];
  const color = props.tintColor ?? quiet;
  const counted = squadCount !== undefined;
  const shown = !optionalImage || (counted && squadCount > 0);
  const caption = (text: ReactNode) => (
    <Text category="c2" style={{ color }}>
      {text}
    </Text>
  );
  const content = (
    <>
      {!!time && caption(time)}
      {shown && <Icon name={counted ? 'repeat-outline' : 'copy-outline'} tintColor={color} />}
      {shown && counted && caption(squadCount)}
    </>
  );
  const style = [styles.row, props.style];
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Touchable aria-label={tr('screens.squads.copySquad')} onPress={onPress} style={style}>
      <TouchArea />
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), marginHorizontal: 5 },
});
