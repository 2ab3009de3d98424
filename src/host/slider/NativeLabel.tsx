import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { labels, type NativeLabelProps } from './labels';

/** Of the views of a phone only fields can be written into past React. */
export function NativeLabel({ text, style, onHandle }: NativeLabelProps) {
  const view = useRef<TextInput>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a label is registered once
  useEffect(() => {
    let latest = text;
    const { handle, unregister } = labels.register({
      write(written) {
        if (written === latest) return;
        latest = written;
        view.current?.setNativeProps({ text: written });
      },
    });
    onHandle(handle);
    return unregister;
  }, []);
  return (
    <TextInput
      ref={view}
      defaultValue={text}
      editable={false}
      accessibilityRole="text"
      style={[styles.plain, style]}
    />
  );
}

const styles = StyleSheet.create({ plain: { padding: 0, pointerEvents: 'none' } });
