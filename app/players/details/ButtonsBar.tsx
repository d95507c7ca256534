import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { type CopilotContext, Step, Text, TouchableOpacityStep, TouchArea } from '../../ui';

interface Props {
  buttons: readonly { title: string; onClick(): void; copilot?: CopilotContext }[];
  /** Uses the theme's colours. Otherwise the bar is white on black, like the photo below it. */
  dynamic?: boolean;
}

export function ButtonsBar({ buttons, dynamic }: Props) {
  const color = useTheme()[dynamic ? 'text-primary-color' : 'text-control-color'];
  return (
    <View style={[styles.bar, !dynamic && styles.black]}>
      {buttons.map(({ title, onClick, copilot }, index) => (
        <Fragment key={title}>
          {index > 0 && <View style={[styles.separator, { backgroundColor: color }]} />}
          <Step context={copilot}>
            <TouchableOpacityStep onPress={onClick} style={[styles.button, !dynamic && styles.wide]}>
              <TouchArea />
              <Text category="c2" numberOfLines={2} style={[styles.title, { color }]}>
                {title.toUpperCase()}
              </Text>
            </TouchableOpacityStep>
          </Step>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  black: { backgroundColor: 'black' },
  button: { height: 40, justifyContent: 'center', flexShrink: 1 },
  wide: { paddingHorizontal: space(4) },
  title: { fontSize: 11, lineHeight: 16 },
  separator: { width: 1, height: 12, opacity: 0.35 },
});
