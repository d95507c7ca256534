import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { useStorage } from '../../core/storage';
import { useKeyboardHeight } from '../../platform/keyboard/aboveKeyboard';

export const TIMER_PADDING = 14;
export const INPUT_HEIGHT = 44;

const USUAL_KEYBOARD_HEIGHT = 216;
const CARD_RATIO = 0.72;
/** With less height a card would be unreadable, so the screen scrolls instead. */
const MIN_HEIGHT = 240;

export type QuizSizes = ReturnType<typeof quizSizes>;

/** Divides the space above the keyboard between countdown, card and answer field. */
function quizSizes(roomAboveKeyboard: number, width: number) {
  const room = Math.max(roomAboveKeyboard, MIN_HEIGHT);
  const timerSize = 0.2 * room;
  const cardHeight = Math.min(room - timerSize - INPUT_HEIGHT - TIMER_PADDING, width / CARD_RATIO);
  return { timerSize, timerStrokeWidth: 0.15 * timerSize, cardHeight, cardWidth: CARD_RATIO * cardHeight };
}

/** The height of the last keyboard. It is always left free, so nothing moves when the keyboard opens. */
function useCachedKeyboardHeight(): number {
  const [height, setHeight] = useStorage('cachedKeyboardHeight', USUAL_KEYBOARD_HEIGHT, Number.isFinite);
  const shown = useKeyboardHeight();
  useEffect(() => {
    if (shown > 0) setHeight(shown);
  }, [shown, setHeight]);
  // With a hardware keyboard only a thin bar appears, but the buttons still need the space.
  return Math.max(height, USUAL_KEYBOARD_HEIGHT);
}

/** Pass `place` as props to the view that fills the screen. */
export function useCardQuizScreen() {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [available, setAvailable] = useState(() => {
    const { width, height } = Dimensions.get('window');
    return { width, height: 0.8 * height };
  });
  const onLayout = () =>
    ref.current?.measureInWindow((_left, top, width) => {
      if (top > 0) setAvailable({ width, height: Dimensions.get('window').height - top });
    });
  return {
    sizes: quizSizes(available.height - useCachedKeyboardHeight(), available.width),
    place: { ref, onLayout },
  };
}
