/*
 * Steps through three texts every 400 ms, from three dots to one, two and three again, until it is
 * unmounted.
 */
import { useEffect, useState } from 'react';
import { Text, type TextStyle } from 'react-native';

const steps = ['...', '.', '..'];
const STEP = 400;

/** Shows that somebody is about to answer. */
export function ChatLoadingDots({ style }: { style: TextStyle }) {
  const [at, setAt] = useState(0);
  useEffect(() => {
    const clock = setInterval(() => setAt((now) => (now + 1) % steps.length), STEP);
    return () => clearInterval(clock);
  }, []);
  return <Text style={style}>{steps[at]}</Text>;
}
