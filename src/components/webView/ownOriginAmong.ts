/** Read strictly: what doesn't look like a plain secure address belongs to nobody. */
export function ownOriginAmong(hosts: readonly string[], address: string): string | undefined {
  const [origin, host = ''] = /^https:\/\/([a-z\d.-]+)(?=[/?#]|$)/.exec(address) ?? [];
  return hosts.some((own) => host === own || host.endsWith(`.${own}`)) ? origin : undefined;
}
