const SPAN = 1000;
let lastPress = 0;

/** Guards submits: true when called again within a second. */
export function clickedPrevent(): boolean {
  const now = Date.now();
  const soon = Math.abs(now - lastPress) < SPAN;
  lastPress = now;
  return soon;
}

/** Messages wait for this before they open a screen. Nothing needs preparing so far. */
export async function handleMessageToApp(_extras: object): Promise<void> {}
