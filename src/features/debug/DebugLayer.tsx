import { LazyLayer } from '#/features/miniapp/shared/LazyLayer';

const load = async () => (await import('./DebugToolAdapter')).DebugToolAdapter;

export const DebugLayer = () => <LazyLayer isWanted load={load} />;
