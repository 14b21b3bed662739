import { useRef } from 'react';
import { VexaTouchable, type VexaTouchableProps } from '#/kit/VexaTouchable';

const CLOSED = 500;

/** A row that opens at the press, where buttons first wait whether a second one follows. That one does nothing here. */
export function RowTouchable({ onPress, ...rest }: VexaTouchableProps) {
  const last = useRef(Number.NEGATIVE_INFINITY);
  return (
    <VexaTouchable
      {...rest}
      onPress={(event) => {
        const now = performance.now();
        if (now - last.current < CLOSED) return;
        last.current = now;
        onPress?.(event);
      }}
    />
  );
}
