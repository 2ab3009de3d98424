import { getLabel } from '../store';
import { Icon } from '../ui/kit';

interface MarkProps {
  has: boolean;
  color: string;
}

/** Says whether something belongs to what is sold. */
export const Mark = ({ has, color }: MarkProps) => (
  <Icon
    name={has ? 'tick-1' : 'cancel'}
    size={14}
    color={color}
    accessibilityLabel={getLabel(has ? 'INCLUDED' : 'NOT_INCLUDED')}
  />
);
