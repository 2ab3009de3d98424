import type { StyleProp, TextStyle } from 'react-native';
import { useOnline } from '../../net';
import { getLabel } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useKeyValue } from '../../ui/hooks';
import { Text } from '../../ui/kit';

/** Says that the servers have not heard yet that this phone's live share is over. */
export function EndsLater({ style }: { style?: StyleProp<TextStyle> }) {
  const [untold] = useKeyValue(REALM_KEY_VALUE_KEYS.UNTOLD_SHARE_ENDS);
  const isOnline = useOnline();
  // With a connection they hear of it at once.
  if (isOnline || !untold?.length) return null;
  return <Text style={style}>{getLabel('SHARE_ENDS_LATER')}</Text>;
}
