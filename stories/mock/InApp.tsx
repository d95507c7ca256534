import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, createContext, type ReactNode, use, useState } from 'react';
import { View } from 'react-native';

import { rootStore, setRootStore } from '../../app/core/rootStore';
import { space } from '../../app/core/theme/metrics';
import { makeStyles } from '../../app/core/theme/ThemeContext';
import { RootStore } from '../../app/RootStore';
import { Outcome } from '../Story';
import { type FixedAnswers, MockApiClient } from './MockApiClient';

const Stack = createNativeStackNavigator();

const LogContext = createContext<(entry: unknown[]) => void>(() => {});

/** `log('onPress')` returns a handler that shows its name and its plain arguments below the story. */
export function useLog() {
  const show = use(LogContext);
  return (name: string) =>
    (...given: unknown[]) =>
      show([name, ...given.filter((value) => typeof value === 'string' || typeof value === 'number')]);
}

/**
 * A mock of the app around a component: a root store without a signed-in user, the mock client, and a
 * navigator that only shows where it would go.
 */
export function InApp({ answers, children }: { answers?: FixedAnswers; children: ReactNode }) {
  const styles = useStyles();
  const [last, show] = useState<unknown[]>();
  const [client] = useState(() => {
    if (!rootStore) setRootStore(new RootStore());
    return answers ? MockApiClient.answering(answers) : MockApiClient.getInstance();
  });
  return (
    <ApolloProvider client={client}>
      <LogContext value={show}>
        <NavigationContainer
          documentTitle={{ enabled: false }}
          onUnhandledAction={({ type, payload }) =>
            show(payload && 'name' in payload ? [type, payload.name] : [type])
          }
        >
          <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: styles.screen }}>
            <Stack.Screen name="story">{() => children}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </LogContext>
      <View style={styles.log}>
        <Outcome value={last} />
      </View>
    </ApolloProvider>
  );
}

/** A page for a component that needs the app around it. */
export const inApp = (Story: ComponentType, answers?: FixedAnswers) => () => (
  <InApp answers={answers}>
    <Story />
  </InApp>
);

const useStyles = makeStyles((theme) => ({
  screen: { backgroundColor: theme['background-basic-color-1'] },
  log: {
    paddingHorizontal: space(4),
    paddingVertical: space(1),
    borderTopWidth: 1,
    borderColor: theme['border-basic-color-3'],
  },
}));
