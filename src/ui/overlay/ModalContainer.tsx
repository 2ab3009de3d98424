import { useEffect, useReducer, useRef, useState } from 'react';
import { Animated, Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { MC, provide } from '../../base/services';
import { AboveKeyboard } from '../kit/AboveKeyboard';
import { AsideContext, ClosingContext } from './aside';
import { covered, silenced } from './covered';
import { useHeldFocus } from './focus';
import { isShown, ModalStack, type OpenModal } from './ModalStack';
import { OverlayBoundary } from './OverlayBoundary';
import { OUT_OF_SIGHT } from './outOfSight';

const FADE = 200;

interface FrameProps {
  modal: OpenModal;
  isTop: boolean;
  onBackdropPress: () => void;
  onDrawn: (key: string) => () => void;
  onFadedOut: (key: string) => void;
  onEscape: () => void;
  onFail: (key: string) => void;
}

/** One overlay: its content over a dimmed backdrop, fading in and out. */
function Frame({
  modal,
  isTop,
  onBackdropPress,
  onDrawn,
  onFadedOut,
  onEscape,
  onFail,
}: FrameProps) {
  const { key, isClosing, isAside, isUrgent, content, style } = modal;
  const [opacity] = useState(() => new Animated.Value(0));
  const [isFading, setFading] = useState(true);
  useEffect(() => onDrawn(key), [key, onDrawn]);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isClosing ? 0 : 1,
      duration: FADE,
      useNativeDriver: true,
    });
    fade.start(({ finished }) => {
      if (!finished) return;
      if (isClosing) onFadedOut(key);
      else setFading(false);
    });
    return () => fade.stop();
  }, [opacity, isClosing, key, onFadedOut]);
  // The keyboard of a field that can't be seen would cover what is more urgent.
  useEffect(() => {
    if (isAside) Keyboard.dismiss();
  }, [isAside]);
  const layer = useRef<View>(null);
  useHeldFocus(layer, isTop, onEscape);
  return (
    <Animated.View
      ref={layer}
      accessibilityViewIsModal={isTop}
      {...silenced(!isTop)}
      style={[
        StyleSheet.absoluteFill,
        styles.layer,
        isUrgent && styles.urgent,
        (isFading || isClosing) && styles.inert,
        isAside && OUT_OF_SIGHT,
        { opacity },
      ]}
      aria-modal
      role="dialog"
    >
      <AboveKeyboard>
        <View style={[styles.frame, style]}>
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={onBackdropPress}
            aria-hidden
            tabIndex={-1}
          />
          <AsideContext value={isAside}>
            <ClosingContext value={isClosing}>
              <OverlayBoundary onFail={() => onFail(key)}>{content}</OverlayBoundary>
            </ClosingContext>
          </AsideContext>
        </View>
      </AboveKeyboard>
    </Animated.View>
  );
}

/** Draws every overlay of the application and is its modal controller `MC`, as `onReady` hears at once. */
export function ModalContainer({ onReady }: { onReady?: () => void }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const stack = useRef<ModalStack>(null);
  stack.current ??= new ModalStack(redraw);
  const { modals, close, closeShown, onDrawn, removeClosed, onEscape } = stack.current;
  useEffect(() => {
    const before = MC;
    if (stack.current) provide({ MC: stack.current });
    onReady?.();
    return () => {
      // What opens at the end of another overlay waits for the next container.
      provide({ MC: before });
      stack.current?.closeAll();
    };
  }, [onReady]);
  const top = modals.findLast(isShown);
  const isCovering = top !== undefined;
  useEffect(() => {
    covered.set(isCovering);
    return () => covered.set(false);
  }, [isCovering]);
  return modals.map((modal) => (
    <Frame
      key={modal.frame}
      modal={modal}
      isTop={modal === top}
      onBackdropPress={closeShown}
      onDrawn={onDrawn}
      onFadedOut={removeClosed}
      onEscape={onEscape}
      onFail={close}
    />
  ));
}

const styles = StyleSheet.create({
  layer: { zIndex: 2, backgroundColor: 'rgba(0,0,0,0.33)' },
  // What it had covered must not be seen above it while it fades out.
  urgent: { zIndex: 3 },
  // The second of two quick taps would choose what comes to lie under the finger, or do a thing twice.
  inert: { pointerEvents: 'box-only' },
  frame: { flex: 1, justifyContent: 'center', padding: 20 },
});
