// @vitest-environment happy-dom
import { observer } from 'mobx-react-lite';
import { expect, test, vi } from 'vitest';

import { draw, fireEvent, screen, waitFor } from '../../ui/testDrawing';
import { SquadDraft } from './SquadDraft';
import { testSquad } from './testSquads';
import { useNameDialog } from './useNameDialog';

vi.mock('../../core/timers', () => ({ wait: async () => {} }));

test('the name is still there after a failed save, and gone after a successful one', async () => {
  const draft = new SquadDraft({ placeholder: testSquad([], { id: 'none' }), viewOnly: false });
  const save = vi.fn(async (_name: string) => {});
  const NewSquad = observer(function NewSquad() {
    const { dialog, askName } = useNameDialog(draft, save);
    return (
      <>
        <button onClick={askName}>Save</button>
        {dialog}
      </>
    );
  });
  draw(<NewSquad />);
  const field = () => screen.getByRole<HTMLInputElement>('textbox');
  const answer = async () => {
    fireEvent.click(screen.getByRole('button', { name: 'OK' }));
    await waitFor(() => expect(draft.busy).toBe(false));
    fireEvent.click(screen.getByText('Save'));
  };

  fireEvent.click(screen.getByText('Save'));
  fireEvent.change(field(), { target: { value: 'Sunday XI' } });
  await answer();
  expect(field().value).toBe('Sunday XI');

  save.mockImplementation((name) => draft.store(async () => testSquad([], { name })));
  await answer();
  expect(draft.squad.name).toBe('Sunday XI');
  expect(field().value).toBe('');
});
