import { useEffect, useRef, useState } from 'react';
import { useSteady } from '#/shell/useSteady';
import type { ChatMessage } from '../chat/messages';
import { formatContent, formatGrowing } from './commands';

/** In ms: a growing answer is read this often, however fast its pieces come. */
const PACE = 100;

/** The text of a message as it is drawn. */
export function useShownText({ type, content, finished }: ChatMessage): string {
  const isWhole = type === 'user' || finished === true;
  const [growing, setGrowing] = useState(() => (isWhole ? '' : formatGrowing(content)));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // `useEffectEvent` keeps its first closure in components made by `memo`.
  const show = useSteady(() => setGrowing(formatGrowing(content)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new piece is shown soon
  useEffect(() => {
    if (isWhole) return;
    timer.current ??= setTimeout(() => {
      timer.current = undefined;
      show();
    }, PACE);
  }, [content, isWhole]);
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      timer.current = undefined;
    },
    [],
  );
  return isWhole ? formatContent(content) : growing;
}
