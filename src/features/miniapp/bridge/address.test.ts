/*
 * Checks which addresses count as the gateway's and which may be called for a page, with the host
 * set on the shared Global and put back at the end.
 */
import { afterAll, expect, it } from 'vitest';
import { Global } from '../sdk/Global';
// Tests run in a browser's place; this is the devices' way.
import { isGateway, isOpenToPages } from './address.ts';

const { host } = Global;
afterAll(() => {
  Global.host = host;
});

it.each([
  ['https://api.example', true],
  ['https://api.example/?functionId=a', true],
  ['https://api.example?functionId=a', true],
  ['http://api.example/', false],
  ['https://api.example.org/', false],
  ['https://api.example@elsewhere.org/', false],
  ['https://api.example\\@elsewhere.org/', false],
  ['https://elsewhere.org/https://api.example/', false],
  ['', false],
])('%s is the gateway: %s', (address, is) => {
  Global.host = 'https://api.example';
  expect(isGateway(address)).toBe(is);
  Global.host = '';
  expect(isGateway(address)).toBe(false);
});

it('calls web addresses only', () => {
  expect(['https://a.example/b', 'file:///data/b', '/b'].map(isOpenToPages)).toEqual([true, false, false]);
});
