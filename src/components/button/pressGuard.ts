import { useLayoutEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

type Press = (event: GestureResponderEvent) => void;
/** `callBack` opens the control again. */
type AsyncPress = (event: GestureResponderEvent, callBack: () => void) => void;

/** All but `onPress` are read once, when the control appears. */
export type PressGuardProps = {
  /** Keep the control closed for `timeOut` ms after a call (yes, unless said otherwise). */
  isNeedTimeOut?: boolean;
  timeOut?: number;
} & (
  | { isAsync?: false; onPress?: Press }
  /** The control stays closed until the handler calls `callBack`. */
  | { isAsync: true; onPress?: AsyncPress }
);

const BURST = 120;
const CLOSED = 2000;

/** What a press has changed isn't drawn yet. */
let isDrawing = false;

function noteDrawing(): void {
  isDrawing = true;
  setTimeout(() => {
    isDrawing = false;
  });
}

function guard(
  { isAsync, isNeedTimeOut = true, timeOut }: PressGuardProps,
  handler: () => AsyncPress | undefined,
): Press {
  let isOpen = true;
  let pending: ReturnType<typeof setTimeout> | undefined;
  const open = () => {
    isOpen = true;
  };
  const call = (event: GestureResponderEvent, waits = 3) => {
    // A busy device comes to several presses at once. Each is for what the one before has chosen.
    if (isDrawing && waits) {
      pending = setTimeout(call, 0, event, waits - 1);
      return;
    }
    const onPress = handler();
    if (!onPress || !isOpen) return;
    noteDrawing();
    if (isAsync) {
      isOpen = false;
      onPress(event, open);
      return;
    }
    if (isNeedTimeOut) {
      isOpen = false;
      setTimeout(open, timeOut || CLOSED);
    }
    (onPress as Press)(event);
  };
  return (event) => {
    // Older platforms empty an event once its handlers are through. A key's event in a browser is none of theirs.
    event.persist?.();
    clearTimeout(pending);
    pending = setTimeout(call, BURST, event);
  };
}

/** Turns a burst of presses into one call of `onPress`, then keeps the control closed for a while. */
export function usePressGuard(props: PressGuardProps): Press {
  const onPress = useRef(props.onPress);
  useLayoutEffect(() => {
    onPress.current = props.onPress;
  });
  const [guarded] = useState(() => guard(props, () => onPress.current));
  return guarded;
}
