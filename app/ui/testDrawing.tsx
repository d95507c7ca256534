import type { ApolloClient } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { cleanup, render } from '@testing-library/react';
import type { PropsWithChildren, ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { onTestFinished } from 'vitest';

export { fireEvent, screen, waitFor } from '@testing-library/react';

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Renders a component in a unit test, inside the providers that the app has around every screen. The file
 * starts with `// @vitest-environment happy-dom`. There is no layout: sizes and gestures need a flow.
 */
export function draw(element: ReactElement, { client }: { client?: ApolloClient } = {}) {
  const wrapper = ({ children }: PropsWithChildren) => (
    <SafeAreaInsetsContext value={noInsets}>
      <GestureHandlerRootView>
        <NavigationContainer>
          {client ? <ApolloProvider client={client}>{children}</ApolloProvider> : children}
        </NavigationContainer>
      </GestureHandlerRootView>
    </SafeAreaInsetsContext>
  );
  onTestFinished(cleanup);
  return render(element, { wrapper });
}
