/** Cookies that the application sends to the gateway. */
const names = ['pin', 'wskey', 'token', 'clientType', 'x-rp-evtoken', 'unionwsws'];

/** Puts cookies (`name=value;name=value;`) into the page's own jar, which carries them to the same origin only. */
export function writeCookies(cookies: string): void {
  // Reading is much cheaper than writing, and most calls bring the same cookies as the one before.
  const kept = document.cookie.split('; ');
  for (const cookie of cookies.split(/; */)) {
    if (cookie && !kept.includes(cookie)) write(`${cookie}; path=/; SameSite=Strict`);
  }
}

export function clearCookies(): void {
  for (const name of names) write(`${name}=; path=/; max-age=0`);
}

function write(cookie: string): void {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing on insecure origins
  document.cookie = cookie;
}
