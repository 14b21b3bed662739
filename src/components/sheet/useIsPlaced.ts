import { useEffect, useState } from 'react';

/** False for the first drawing: a panel comes up only where it has stood hidden before. */
export function useIsPlaced(): boolean {
  const [isPlaced, setPlaced] = useState(false);
  useEffect(() => setPlaced(true), []);
  return isPlaced;
}
