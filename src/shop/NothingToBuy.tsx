import { getLabel } from '../store';
import { Text } from '../ui/kit';
import { Typography } from '../ui/theme';

/** For a link that brings too little. */
export const NothingToBuy = () => (
  <Text style={[Typography.l, { textAlign: 'center', paddingVertical: 64 }]}>
    {getLabel('NOTHING_TO_BUY')}
  </Text>
);
