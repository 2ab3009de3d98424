import { list, record, text } from '../../base/shapes';
import { ask } from '../../net';

export const fetchCountries = () =>
  ask({
    role: 'qemHost',
    path: '/crm/geolocation/geolocation/getallcountries',
    context: 'countries',
    shape: list(record({ nm: text })),
  });
