import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useNavigation } from './navigation';

/** Goes back a page; absent where there is none. That is only known once the user is there. */
export function useGoBack(): (() => void) | undefined {
  const { canGoBack, goBack } = useNavigation();
  const [leadsBack, setLeadsBack] = useState(true);
  useFocusEffect(useCallback(() => setLeadsBack(canGoBack()), [canGoBack]));
  return leadsBack ? goBack : undefined;
}
