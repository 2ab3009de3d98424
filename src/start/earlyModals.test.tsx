import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { MC, provide } from '../base/services';
import type { Fabric } from '../log';
import { Text } from '../ui/kit';
import { ModalContainer } from '../ui/overlay';
import { earlyModals, makeEarlyCalls } from './earlyModals';

it('does in its order what was asked for before the overlays were there, as soon as they are', () => {
  provide({ CL: { logException() {} } as unknown as Fabric, MC: earlyModals });
  MC.open({ key: 'loader', content: <Text>Please wait</Text> });
  MC.open({ key: 'notice', content: <Text>Saved</Text> });
  MC.close('loader');
  const { container } = render(<ModalContainer onReady={makeEarlyCalls} />);
  expect(container.textContent).toBe('Saved');
});
