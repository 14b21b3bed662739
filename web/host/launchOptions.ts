/** What the address asks the browser host to play: `?client=PDA&os=ios`. */
const query = new URLSearchParams(globalThis.location?.search ?? '');

export const launchOptions = {
  client: query.get('client') ?? 'APP',
  language: query.get('language') ?? navigator.language,
  os: query.get('os') === 'ios' ? ('ios' as const) : ('android' as const),
  theme: query.get('theme') ?? undefined,
  /** What the login meets: `?login=captcha`, `risk`, `expired`, `locked`, `noApp` or `oldApp`. */
  login: query.get('login') ?? '',
  /** Applications beside this one: `?installed=wechat,wecom`. */
  installed: (query.get('installed') ?? '').split(','),
  /** What the local gateway is to do wrong: `?slow=3000`, `?fail=500`. */
  slow: query.get('slow') ?? undefined,
  fail: query.get('fail') ?? undefined,
  /** What the update service offers: `?update=package,forced`, `scripts` or `back`. */
  update: query.get('update') ?? undefined,
  /** What the device finds by itself: `?upgrade=package,forced` or `scripts`. */
  upgrade: (query.get('upgrade') ?? '').split(','),
  /** How packages come: `?download=slow,fail` or `busy`. */
  download: (query.get('download') ?? '').split(','),
};
