const SIGNED_IN = 'signedInPin';

/** In a browser each tab has a login of its own: what it notes must end nobody's in another. */
export async function noteSignedIn(pin = ''): Promise<void> {
  try {
    sessionStorage.setItem(SIGNED_IN, pin);
  } catch {
    // A storage that is full or closed keeps nothing.
  }
}

export async function whoIsSignedIn(): Promise<string | null> {
  try {
    return sessionStorage.getItem(SIGNED_IN);
  } catch {
    return null;
  }
}
