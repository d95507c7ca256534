import { Component, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { tr } from '../../i18n/tr';
import { Label } from '../dialogs/Label';
import { darkroom } from '../dialogs/look';

interface Props {
  onMount(): void;
  onCrash(error: unknown): void;
  children?: ReactNode;
}

export class CrashBoundary extends Component<Props, { crashed: boolean }> {
  state = { crashed: false };

  static getDerivedStateFromError() {
    return { crashed: true };
  }

  componentDidMount() {
    this.props.onMount();
  }

  componentDidCatch(error: unknown) {
    this.props.onCrash(error);
  }

  render() {
    if (!this.state.crashed) return this.props.children;
    return (
      <View role="alert" style={styles.screen}>
        <Label bold size={20} color={darkroom.text}>
          {tr('errors.crashTitle')}
        </Label>
        <Pressable role="button" style={styles.button} onPress={() => this.setState({ crashed: false })}>
          <Label bold color={darkroom.text}>
            {tr('common.retry')}
          </Label>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: darkroom.background,
  },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 24,
    backgroundColor: darkroom.control,
  },
});
