import { useState } from 'react';

interface Surroundings {
  /** The camera shows behind a page that lets it through. */
  isOverCamera: boolean;
  keepsInset: boolean;
  /** The page wants a dark screen around it. */
  isDark: boolean;
  /** That page also reaches over the system's bottom bar. */
  fillsInset: boolean;
}

/** Whether a page stands on black, and whether room is left for the system's bottom bar. */
export function frameOf(around: Surroundings, hasBottomTabBar = false): { isBlack: boolean; hasInset: boolean } {
  if (around.isOverCamera) return { isBlack: true, hasInset: around.keepsInset };
  return { isBlack: around.isDark, hasInset: !hasBottomTabBar && !around.fillsInset };
}

/** What pages that record the staff member make of the screen around them. */
export function useSurroundings() {
  const [around, setAround] = useState<Surroundings>({
    isOverCamera: false,
    keepsInset: false,
    isDark: false,
    fillsInset: false,
  });
  const change = (next: Partial<Surroundings>) => setAround((before) => ({ ...before, ...next }));
  return {
    around,
    onScreenPageChromeChange: (active: boolean, options?: { drawIntoBottomInset?: boolean }) =>
      change({ isDark: active, fillsInset: active && options?.drawIntoBottomInset === true }),
    onAiCameraOverlayChange: (overlay: { active?: boolean; keepBottomInset?: boolean }) =>
      change({ isOverCamera: Boolean(overlay.active), keepsInset: Boolean(overlay.keepBottomInset) }),
  };
}
