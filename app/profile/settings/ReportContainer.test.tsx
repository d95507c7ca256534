// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { saveReport } from '../../core/issueReports';
import { draw, fireEvent, screen } from '../../ui/testDrawing';
import { ReportContainer } from './ReportContainer';

vi.mock('../../core/issueReports');

test('opened by the report of a post, Done hands the text back once and mails nothing', async () => {
  const onRecord = vi.fn();
  const navigation = { setOptions: vi.fn(), goBack: vi.fn(), isFocused: () => true };
  draw(<ReportContainer navigation={navigation as never} route={{ params: { onRecord } } as never} />);
  fireEvent.change(screen.getByPlaceholderText('Description'), { target: { value: 'A copy of my card' } });

  draw(navigation.setOptions.mock.lastCall![0].headerRight());
  fireEvent.click(screen.getByText('Done'));
  fireEvent.click(screen.getByText('Done'));
  await expect.poll(() => navigation.goBack).toHaveBeenCalledOnce();
  expect(onRecord.mock.calls).toEqual([['A copy of my card']]);
  expect(saveReport).not.toHaveBeenCalled();
});
