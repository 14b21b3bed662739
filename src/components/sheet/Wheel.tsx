import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { makeStyles } from '../styles';
import { WheelScroll, type WheelScrollHandle } from './WheelScroll';
import type { WheelColumn } from './wheelRows';

interface Props extends WheelColumn {
  /** Above and below the band. */
  room: number;
  /** The key of the row on which it rests. */
  chosen: string;
  /** Another row passes the band. */
  onPass: (key: string) => void;
  /** It has come to rest. */
  onRest: (key: string) => void;
}

/** One column of a `WheelPanel`: the row in its middle is the chosen one. */
export function Wheel({ label, rows, textStyle, room, chosen, onPass, onRest }: Props) {
  const s = useWheelStyles();
  const step = Number(s.row.height);
  const at = Math.max(
    0,
    rows.findIndex(({ key }) => key === chosen),
  );
  const scroll = useRef<WheelScrollHandle>(null);
  const offset = useRef(at * step);
  /** It turns by itself: the rows on its way count for nothing. */
  const isLed = useRef(false);
  const isTurning = useRef(false);
  const [marked, setMarked] = useState(chosen);
  const [rests, setRests] = useState(0);

  const isThere = () => Math.abs(offset.current - at * step) <= 1;
  const lead = useEffectEvent(() => {
    setMarked(chosen);
    // An earlier turn may just pass the row, and would go on to its own.
    isLed.current = isTurning.current || !isThere();
    if (!isLed.current) return;
    isTurning.current = true;
    scroll.current?.scrollTo(at * step);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a wheel that rests where it may not goes back
  useEffect(() => lead(), [chosen, rows.length, rests]);

  const rowAt = (y: number) => rows[Math.min(rows.length - 1, Math.max(0, Math.round(y / step)))];
  function move(y: number): void {
    offset.current = y;
    isTurning.current = true;
    const row = rowAt(y);
    if (isLed.current || !row || row.key === marked) return;
    setMarked(row.key);
    onPass(row.key);
  }
  function settle(key: string): void {
    onRest(key);
    setRests(rests + 1);
  }
  function rest(y: number): void {
    offset.current = y;
    isTurning.current = false;
    // An earlier turn may end while it is led elsewhere.
    const row = isLed.current && !isThere() ? undefined : rowAt(y);
    settle(row?.key ?? chosen);
  }
  return (
    <WheelScroll
      ref={scroll}
      label={label}
      step={step}
      room={room}
      first={at}
      onGrip={() => {
        isLed.current = false;
      }}
      onScroll={move}
      onRest={rest}
    >
      {rows.map(({ key, text, isOff }) => (
        <Pressable
          key={key}
          role="option"
          aria-selected={key === marked}
          aria-disabled={isOff}
          tabIndex={-1}
          style={s.row}
          onPress={() => settle(key)}
        >
          <Text numberOfLines={1} style={[s.text, isOff ? s.off : key === marked && s.marked, textStyle]}>
            {text}
          </Text>
        </Pressable>
      ))}
    </WheelScroll>
  );
}

/** The room above and below the band, and the band itself, fill the wheel. */
export const useWheelStyles = makeStyles((c) => ({
  room: { height: 120 },
  row: { height: 50, paddingHorizontal: 8, paddingBottom: 3, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, lineHeight: 24, color: c.text2 },
  marked: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  off: { color: c.outline },
}));
