/*
 * Gives LazyLayer a loader that imports the debug tools on demand.
 */
import { LazyLayer } from '#/features/miniapp/LazyLayer';

const load = async () => (await import('./DebugToolAdapter')).DebugToolAdapter;

export const DebugLayer = () => <LazyLayer isWanted load={load} />;
