import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useState } from 'react';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';

/** By model: the page whose rows it holds. */
const pages = new Map<string, object>();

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
  const [page] = useState(() => ({}));
  const areOwn = () => pages.get(model) === page;
  const take = useSteady((isBack: boolean) => {
    if (areOwn()) return;
    pages.set(model, page);
    // Where pages above had interrupted a sale, it goes on right after this: its customer counts.
    if (isBack) void Promise.resolve().then(() => begin(true));
    else begin(false);
  });
  // Before the rows of another page can be seen.
  useLayoutEffect(() => take(false), [take]);
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('focus', () => take(true)), [navigation, take]);
  useRouteClosed(() => {
    if (!areOwn()) return;
    pages.delete(model);
    end();
  });
  return areOwn;
}
