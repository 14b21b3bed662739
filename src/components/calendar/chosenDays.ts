/** What has been pressed in a calendar so far. */
interface ChosenDays {
  /** In "single": the chosen day, which a second press in a row takes back. */
  single: string;
  isTakenBack: boolean;
  lastPressed: string;
  /** In "range": presses set the two ends by turns. */
  start?: string;
  end?: string;
  isEndNext: boolean;
}

export const noPress = (single: string): ChosenDays => ({
  single,
  isTakenBack: false,
  lastPressed: '',
  isEndNext: false,
});

export function pressSingle(chosen: ChosenDays, date: string, canTakeBack: boolean): ChosenDays {
  const isTakenBack = canTakeBack && date === chosen.lastPressed;
  return { ...chosen, single: date, isTakenBack, lastPressed: isTakenBack ? '' : date };
}

export const pressRange = (chosen: ChosenDays, date: string): ChosenDays => ({
  ...chosen,
  single: date,
  ...(chosen.isEndNext ? { end: date } : { start: date }),
  isEndNext: !chosen.isEndNext,
});

/** First and last day of the range, in order: the preset one until something is pressed. */
export function rangeOf({ start, end }: ChosenDays, preset: readonly string[] = []): readonly string[] {
  if (!start) return preset.length === 2 ? preset : [];
  return end ? [start, end].sort() : [];
}
