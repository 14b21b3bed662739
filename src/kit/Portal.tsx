import {
  createContext,
  Fragment,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The one layer above all screens. What floats draws here and never in the platform's `Modal`,
 * which would cover every toast.
 */
let overlays: ReadonlyMap<string, ReactNode> = new Map();
let lastKey = 0;
const hosts = new Set<() => void>();
/** Who waits for a change of what is up. */
let waiting: Array<() => void> = [];

function change(edit: (next: Map<string, ReactNode>) => void): void {
  const next = new Map(overlays);
  edit(next);
  overlays = next;
  for (const redraw of hosts) redraw();
  const told = waiting;
  waiting = [];
  for (const goOn of told) goOn();
}

/** Draws an element above all screens, on top of the overlays that are up, until its key is removed. */
export function addOverlay(element: ReactNode): string {
  lastKey += 1;
  const key = `overlay${lastKey}`;
  change((next) => next.set(key, element));
  return key;
}

/** Takes an overlay away; a key that is no longer up does nothing. */
export function removeOverlay(key: string): void {
  if (overlays.has(key)) change((next) => next.delete(key));
}

/** Takes away whatever is up, as at the end of a login. */
export const clearOverlays = (): void => change((next) => next.clear());

export const isOverlayUp = (key: string): boolean => overlays.has(key);

const nextChange = () =>
  new Promise<void>((goOn) => {
    waiting.push(goOn);
  });

/** Settled once nothing is up, for what would cover or replace another overlay. */
export async function whenNoOverlay(): Promise<void> {
  while (overlays.size > 0) await nextChange();
}

/** Settled once this overlay is no longer up, whoever took it away. */
export async function whenOverlayGone(key: string): Promise<void> {
  while (overlays.has(key)) await nextChange();
}

function subscribe(redraw: () => void): () => void {
  hosts.add(redraw);
  return () => hosts.delete(redraw);
}

const InOverlay = createContext(false);

/** Stands once in the root, behind the screens and inside the theme and the store's provider. */
export function OverlayHost() {
  const shown = useSyncExternalStore(subscribe, () => overlays);
  if (shown.size === 0) return null;
  return (
    <View style={styles.layer} pointerEvents="box-none">
      <InOverlay value>
        {[...shown].map(([key, element]) => (
          <Fragment key={key}>{element}</Fragment>
        ))}
      </InOverlay>
    </View>
  );
}

/** Contexts end at the overlay layer. A screen that gives one puts it around its overlays here. */
export const OverlayFrame = createContext<((overlay: ReactNode) => ReactNode) | undefined>(undefined);

interface PortalProps {
  /** Above all others, also from within an overlay. */
  isOwnLayer?: boolean;
  children: ReactNode;
}

/** Draws its children in the overlay layer; in place when they are there already, or when no host is up. */
export function Portal({ isOwnLayer = false, children }: PortalProps) {
  const isInOverlay = useContext(InOverlay);
  const inPlace = (isInOverlay && !isOwnLayer) || hosts.size === 0;
  const frame = useContext(OverlayFrame);
  const key = useRef<string>(undefined);
  useLayoutEffect(() => {
    if (inPlace) return;
    const shownKey = key.current;
    const overlay = frame ? frame(children) : children;
    if (shownKey) change((next) => next.set(shownKey, overlay));
    else key.current = addOverlay(overlay);
  }, [children, frame, inPlace]);
  useLayoutEffect(
    () => () => {
      if (key.current) removeOverlay(key.current);
      key.current = undefined;
    },
    [],
  );
  return inPlace ? children : null;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 3000 },
});
