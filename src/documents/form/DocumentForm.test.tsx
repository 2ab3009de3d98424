import { act, fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { DOCUMENT_TYPES } from '../../store/constants';
import { startWithoutServers } from '../../testing';
import { Documents } from '../Documents';
import { DocumentForm } from './DocumentForm';

const navigation = vi.hoisted(() => ({ goBack: vi.fn(), popTo: vi.fn(), setOptions() {} }));
vi.mock('../../ui/navigation', async (original) => ({
  ...(await original<object>()),
  useNavigation: () => navigation,
  useParams: () => ({ type: 500, title: 'Edit', document: true, idx: 1 }),
}));
vi.mock('../../net', async (original) => ({
  ...(await original<object>()),
  renewLists: async () => true,
}));

it('takes an edit back from the servers, too, when its answer got lost', async () => {
  startWithoutServers();
  Documents.startInstance();
  const type = DOCUMENT_TYPES.CUSTOM;
  Realm.write(() =>
    Realm.create('Documents', { idx: 1, cdt: 1, type, docNm: 'Pass', files: ['a.png'] }),
  );
  const upload = vi.spyOn(Documents.instance, 'uploadDocument');
  upload.mockResolvedValue({ ok: false, text: '' });
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <DocumentForm />
    </SafeAreaProvider>,
  );
  const save = async (docNm: string) => {
    fireEvent.change(screen.getByLabelText(/^Name of the document/), { target: { value: docNm } });
    await act(
      async () => void fireEvent.click(screen.getByRole('button', { name: 'Save changes' })),
    );
  };
  await save('Pass');
  expect([navigation.goBack.mock.calls.length, upload.mock.calls.length]).toEqual([1, 0]);
  await save('Visa');
  await save('Pass');
  expect(upload.mock.calls.map(([{ docNm }]) => docNm)).toEqual(['Visa', 'Pass']);
  expect(navigation.goBack).toHaveBeenCalledOnce();
});
