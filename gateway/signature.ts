/** What is signed: names and values in the order in which they travel. The host and the gateway agree on it. */
export function signedText(form: Record<string, unknown>): string {
  const sent = Object.entries(form).filter(([name, value]) => name !== 'sign' && value !== undefined);
  return JSON.stringify(sent.map(([name, value]) => [name, String(value ?? '')]));
}
