import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useNavigation } from './navigation';

/** Leads back from a page once what it is about is gone, as another phone can delete it. */
export function useLeaveWhen(isGone: boolean): void {
  const { goBack } = useNavigation();
  useFocusEffect(
    useCallback(() => {
      if (isGone) goBack();
    }, [isGone, goBack]),
  );
}
