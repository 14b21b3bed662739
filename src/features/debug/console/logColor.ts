import { useColors } from '#/components/styles';
import { BLUE, GREEN, ORANGE, RED } from '../parts';
import type { LogLevel } from './ConsoleLogger';

const colors: Partial<Record<LogLevel, string>> = { error: RED, warn: ORANGE, info: BLUE, debug: GREEN };

/** A plain line has the colour of words, which differs by theme. */
export function useLogColor(): (type: LogLevel) => string {
  const { text } = useColors();
  return (type) => colors[type] ?? text;
}
