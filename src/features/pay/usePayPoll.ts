import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

const PERIOD = 2000;
/** After so many, five minutes, whoever waits decides whether to go on. */
const MOST_TURNS = 150;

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
    // Turns are counted, not time: a device that wakes from sleep asks first.
    let turn = 0;
    const poll = setInterval(() => {
      if (++turn < MOST_TURNS) askNow();
      else setPhase('tooLong');
    }, PERIOD);
    return () => {
      isOpen.current = false;
      clearInterval(poll);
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
