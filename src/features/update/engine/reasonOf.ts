/** What a refusal tells the user; nothing when the host has only kept silent. */
export function reasonOf(refusal: unknown): string | undefined {
  const { name, message } = (refusal ?? {}) as Partial<Error>;
  return (name !== 'TimeoutError' && message) || undefined;
}
