const names = ['as', 'shortcut', 'open', 'push'] as const;
type Name = (typeof names)[number];

/** What the page's address asks for at this start only: loading the page again, or going back, doesn't ask again. */
const given = new Map<Name, string>();

const address = new URL(globalThis.location?.href ?? 'http://localhost');
for (const name of names) {
  const value = address.searchParams.get(name);
  if (value !== null) given.set(name, value);
  address.searchParams.delete(name);
}
if (given.size) history.replaceState(history.state, '', address);

export function takeGiven(name: Name): string | undefined {
  const value = given.get(name);
  given.delete(name);
  return value;
}

/** For the page that plays the device, when this one only draws it. */
export const allGiven = (): Record<string, string> => Object.fromEntries(given);
