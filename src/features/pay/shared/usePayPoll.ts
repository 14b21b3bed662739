import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

const PERIOD = 2000;
/** After this time whoever waits decides whether to go on. */
const LIMIT = 300_000;

interface PayPoll {
  /** Nobody has paid within the limit. */
  isTooLong: boolean;
  goOn: () => void;
  /** Asks no more, until `goOn`. */
  stop: () => void;
  /** Ends the wait with what an answer leads to. An answer that comes after the end leads to nothing. */
  end: (run: () => void) => void;
  /** Whether what is answered now still counts. */
  isWaiting: () => boolean;
}

/** Asks every two seconds how a payment stands, while its page is on top and ready. */
export function usePayPoll(ask: () => void, isReady = true): PayPoll {
  const [phase, setPhase] = useState<'asking' | 'tooLong' | 'stopped'>('asking');
  const isAsking = useIsFocused() && isReady && phase === 'asking';
  /** Two answers can arrive before the page is drawn again. */
  const isOpen = useRef(false);
  const askNow = useEffectEvent(ask);
  useEffect(() => {
    if (!isAsking) return undefined;
    isOpen.current = true;
    const poll = setInterval(() => askNow(), PERIOD);
    const limit = setTimeout(() => setPhase('tooLong'), LIMIT);
    return () => {
      isOpen.current = false;
      clearInterval(poll);
      clearTimeout(limit);
    };
  }, [isAsking]);

  const stop = () => {
    isOpen.current = false;
    setPhase('stopped');
  };
  return {
    isTooLong: phase === 'tooLong',
    goOn: () => setPhase('asking'),
    stop,
    end(run) {
      if (!isOpen.current) return;
      stop();
      run();
    },
    isWaiting: () => isOpen.current,
  };
}
