// @vitest-environment happy-dom
import { NavigationRouteContext } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';

import { announceOnline } from '../platform/backend/retry';
import { Text } from '../ui';
import { draw, screen } from '../ui/testDrawing';
import { FeatureScreen } from './FeatureScreen';

const load = vi.hoisted(() => vi.fn());
vi.mock('./features', () => ({ features: [{ routes: { tagFeed: {}, comments: {} }, load }] }));

const open = (name: string) =>
  draw(
    <NavigationRouteContext value={{ key: name, name }}>
      <FeatureScreen />
    </NavigationRouteContext>,
  );

test('a screen that failed to load appears once online, and the others of its feature then open at once', async () => {
  const screens = { tagFeed: () => <Text>Tagged</Text>, comments: () => <Text>Comments</Text> };
  load.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ screens });

  open('tagFeed');
  expect(screen.queryByRole('progressbar')).not.toBeNull();
  await screen.findByRole('button', { name: 'Try again' });
  announceOnline();
  await screen.findByText('Tagged');

  open('comments');
  expect(screen.queryByText('Comments')).not.toBeNull();
});

test('an unknown route shows the error state, and gets no test id', async () => {
  open('nowhere');
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByTestId('screen-nowhere')).toBeNull();
});
