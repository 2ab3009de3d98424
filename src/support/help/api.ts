import { record, text } from '../../base/shapes';
import { ask } from '../../net';

/** Where our terms and our privacy policy stand. */
export const fetchTerms = () =>
  ask({
    role: 'qemHost',
    path: '/crm/users/users/gettermsandcondition',
    context: 'terms and conditions',
    shape: record({ link: text, ppLink: text }),
  });
