/** What the address asks the browser host to play: `?client=PDA&os=ios`. */
const query = new URLSearchParams(globalThis.location?.search ?? '');

export const launchOptions = {
  client: query.get('client') ?? 'APP',
  os: query.get('os') === 'ios' ? ('ios' as const) : ('android' as const),
};
