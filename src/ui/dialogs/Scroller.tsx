import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

interface ScrollerProps {
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Takes the room that there is, and scrolls when that is too little, also from the keyboard. */
export function Scroller({ style, contentContainerStyle, children }: ScrollerProps) {
  const [room, setRoom] = useState(0);
  const [needed, setNeeded] = useState(0);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      tabIndex={needed > room + 1 ? 0 : undefined}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      onContentSizeChange={(_, height) => setNeeded(height)}
      style={[{ flexGrow: 0 }, style]}
      contentContainerStyle={contentContainerStyle}
    >
      {children}
    </ScrollView>
  );
}
