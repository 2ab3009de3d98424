import { useEffect, useRef } from 'react';
import { Text } from 'react-native';
import { labels, type NativeLabelProps } from './labels';

export function NativeLabel({ text, style, onHandle }: NativeLabelProps) {
  const view = useRef<Text>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a label is registered once
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const { handle, unregister } = labels.register({
      write(written) {
        if (element.textContent !== written) element.textContent = written;
      },
    });
    onHandle(handle);
    return unregister;
  }, []);
  return (
    <Text ref={view} style={style}>
      {text}
    </Text>
  );
}
