const LENGTH = 1000;

/** What the host has been told, for people who look into a running page: `selvoJournal` in the browser's console. */
export const journal: unknown[] = [];
Object.assign(globalThis, { selvoJournal: journal });

/** The next person at this device may look into it too. */
export const forgetJournal = (): void => void journal.splice(0);

export function note(entry: object): void {
  journal.push({ time: new Date().toISOString(), ...entry });
  if (journal.length > LENGTH) journal.shift();
}
