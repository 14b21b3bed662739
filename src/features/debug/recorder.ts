import { useEffect, useState } from 'react';

type Listener<T> = (records: T[]) => void;

/** A frame. */
const PAUSE = 16;

/**
 * What the tools have recorded, the newest first. Panels hear of changes afterwards and once a frame: a record may come
 * in the middle of drawing, and many at once.
 */
export class Recorder<T extends { id: number }> {
  #records: T[] = [];
  #listeners: Listener<T>[] = [];
  #timer: ReturnType<typeof setTimeout> | undefined;
  #most: number;

  constructor(most: number) {
    this.#most = most;
  }

  all = (): T[] => [...this.#records].reverse();

  add(record: T): void {
    this.#records.push(record);
    this.#trim();
  }

  /** Completes a record. Answers it, or nothing once it has been dropped. */
  complete(id: number, fields: Partial<T>): T | undefined {
    const at = this.#records.findIndex((record) => record.id === id);
    const before = this.#records[at];
    if (!before) return undefined;
    const record = { ...before, ...fields };
    this.#records[at] = record;
    this.#tellSoon();
    return record;
  }

  clear(): void {
    this.#records = [];
    this.#tell();
  }

  get most(): number {
    return this.#most;
  }

  set most(most: number) {
    this.#most = most;
    this.#trim();
  }

  addListener = (listener: Listener<T>): (() => void) => {
    this.#listeners.push(listener);
    return () => {
      this.#listeners = this.#listeners.filter((other) => other !== listener);
    };
  };

  #trim(): void {
    if (this.#records.length > this.#most) this.#records.splice(0, this.#records.length - this.#most);
    this.#tellSoon();
  }

  #tellSoon(): void {
    this.#timer ??= setTimeout(() => this.#tell(), PAUSE);
  }

  #tell(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    const records = this.all();
    for (const listener of this.#listeners) listener(records);
  }
}

/** The records for a panel, as long as it shows. */
export function useRecorded<T>(all: () => T[], addListener: (listener: Listener<T>) => () => void): T[] {
  const [records, setRecords] = useState(all);
  useEffect(() => addListener(setRecords), [addListener]);
  return records;
}
