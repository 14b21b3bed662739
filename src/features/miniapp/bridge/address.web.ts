import { Global } from '../sdk/Global';

const resolve = (address: string) =>
  URL.canParse(address, location.href) ? new URL(address, location.href) : undefined;

export function isGateway(address: string): boolean {
  const [target, gateway] = [resolve(address), resolve(`${Global.host}/`)];
  return Boolean(
    target && gateway && target.origin === gateway.origin && `${target.pathname}/`.startsWith(gateway.pathname),
  );
}

/** The server that the application came from also plays the host, and gives it keys to sign with: no page asks there. */
export function isOpenToPages(address: string): boolean {
  const target = resolve(address);
  return Boolean(target && (target.origin !== location.origin || isGateway(address)));
}
