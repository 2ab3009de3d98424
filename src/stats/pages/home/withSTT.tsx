import { useScrollToTop } from '@react-navigation/native';
import { type ComponentType, type RefObject, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Lets a page scroll to its top when the tab that it is in is pressed once more. */
export const withSTT = (
  Screen: ComponentType<{ scrollRef: RefObject<ScrollView | null> }>,
): ComponentType =>
  function ScrollsToTop() {
    const scrollRef = useRef<ScrollView>(null);
    useScrollToTop(scrollRef);
    return <Screen scrollRef={scrollRef} />;
  };
