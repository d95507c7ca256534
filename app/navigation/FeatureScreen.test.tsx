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

test('what failed to load comes once the line is back, and then the other screens of the feature need no wait', async () => {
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

test('a route that no feature knows ends in the failed state, and is not marked as a screen', async () => {
  open('nowhere');
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByTestId('screen-nowhere')).toBeNull();
});
