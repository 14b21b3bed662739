type UpdateFlowOwner = 'unified' | 'legacy';

let holder: UpdateFlowOwner | null = null;
let awaitsUser = false;

function free(): void {
  holder = null;
  awaitsUser = false;
}

/** Keeps one search for updates from running over another. Whoever leaves a question open leaves the hold with it. */
export const UpdateFlowCoordinator = {
  tryAcquire(owner: UpdateFlowOwner): boolean {
    if (holder) return false;
    holder = owner;
    return true;
  },
  release: free,
  markAwaitingUser(): void {
    awaitsUser = true;
  },
  isAwaitingUser: (): boolean => awaitsUser,
  isBusy: (): boolean => holder !== null,
  /** Whoever asks by hand never finds the way blocked by an old question. */
  resetForManualCheck: free,
};
