import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect } from 'react';
import { useOwnModel } from '#/shell/useOwnModel';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';

interface Rows {
  /** Asks for them, when the page opens and when it is back on top after another one has taken their place. */
  begin: (isBack: boolean) => void;
  /** The page has closed, and nobody has taken their place. */
  end: () => void;
}

/**
 * For a page whose rows lie in a model: a notice may open another such page above it, and both share the model. Gives
 * whether the rows there are this page's.
 */
export function useOwnRows(model: string, { begin, end }: Rows): () => boolean {
  const { isOwn, take, leave } = useOwnModel(model);
  const askAnew = useSteady((isBack: boolean) => {
    if (isOwn()) return;
    take();
    // Where pages above had interrupted a sale, it goes on right after this: its customer counts.
    if (isBack) void Promise.resolve().then(() => begin(true));
    else begin(false);
  });
  // Before the rows of another page can be seen.
  useLayoutEffect(() => askAnew(false), [askAnew]);
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('focus', () => askAnew(true)), [navigation, askAnew]);
  useRouteClosed(() => {
    if (leave()) end();
  });
  return isOwn;
}
