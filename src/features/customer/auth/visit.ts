/** A customer is sought once at a time: from the opening of the authorization page until one is found or it closes. */
let visit = Symbol('visit');
let isOpen = true;

export function beginVisit(): void {
  visit = Symbol('visit');
  isOpen = true;
}

export function endVisit(): void {
  visit = Symbol('visit');
  isOpen = false;
}

export const isVisitOpen = (): boolean => isOpen;

/** Tells, once an answer has come, whether nobody has been found and nobody has left since it was asked for. */
export function sameVisit(): () => boolean {
  const own = visit;
  return () => visit === own;
}
