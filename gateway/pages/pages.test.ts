/*
 * Checks the web pages through the gateway as a browser would ask for them: their headers, who may
 * open them, and what each reader sees. Logins reach a page in two ways, by a jump token or by a
 * ticket in the address, and there is a helper for each. All tests share one gateway.
 */
import { expect, it } from 'vitest';
import { checkCall } from '../core/access';
import { createGateway } from '../core/gateway';
import { issueTicket, signFor } from '../core/keys';
import { signedText } from '../core/signature';
import { issueJumpToken, JUMP_ADDRESS } from './visitors';

const gateway = createGateway();
const open = (address: string) => gateway(new Request(`http://localhost${address}`));
/**
 * The default is evaluated at each call, so every jump without a token of its own gets a fresh
 * one.
 */
const jump = (to: string, token = issueJumpToken('lin_xia')) =>
  open(`${JUMP_ADDRESS}?wjmpkey=${token}&to=${encodeURIComponent(to)}`);

it('shows pages that reach nothing of the application and stand in no foreign frame', async () => {
  const page = await open('/gateway/pages/productSpecifications?skuId=100200003');
  expect(await page.text()).toContain('100200003');
  const policy = page.headers.get('content-security-policy');
  // The lookahead fails the policy if allow-same-origin stands anywhere in it, since that would
  // give the sandboxed page its origin back.
  expect(policy).toMatch(/^sandbox (?!.*allow-same-origin).*frame-ancestors 'self'$/);
  // These are an unknown product, a name that every object inherits, and a name that no page has.
  for (const name of ['productSpecifications?skuId=1', 'constructor', 'none'])
    expect((await open(`/gateway/pages/${name}`)).status).toBe(404);
});

it('opens our own pages alone with the login', async () => {
  expect(await (await jump('/gateway/pages/customerService')).text()).toContain('林夏');
  expect((await open('/gateway/pages/customerService')).status).toBe(404);
  // Of somebody in Hong Kong the name stands as it is written there, in English too.
  const page = await jump('/gateway/pages/customerService', issueJumpToken('he_jianing'));
  expect(await page.text()).toContain('<span lang="en">何佳寧</span>');
  // In turn: another site, another site without a scheme, an address of ours that is no page, and
  // a token that was never issued.
  const refused = [
    jump('https://other.test/gateway/pages/helpPrice'),
    jump('//other.test/gateway/pages/helpPrice'),
    jump('/gateway/files/a.html'),
    jump('/gateway/pages/helpPrice', 'guessed'),
  ];
  for (const answer of refused) expect((await answer).status).toBe(403);
  expect((await jump('http://[')).status).toBe(400);
});

const openWith = async (name: string, code: string, more = '') =>
  (await open(`/gateway/pages/${name}?code=${code}${more}`)).text();

// A ticket of another kind must not open these pages. The words are checked rather than the
// status, because a page may answer a lost login with a document of its own.
it.each([
  ['frontCategory/visits', '周女士'],
  ['serviceForm/installations', '等待安装'],
])('shows %s to staff alone, by the login in the address', async (name, words) => {
  expect(await openWith(name, issueTicket('token', 'lin_xia'))).toContain(words);
  expect(await openWith(name, issueTicket('view', 'lin_xia'))).not.toContain(words);
  expect(await openWith(name, '')).not.toContain(words);
});

it('lists what one store installs, all to come first, and calls nobody by their own number', async () => {
  const list = (pin: string, more?: string) => openWith('serviceForm/installations', issueTicket('token', pin), more);
  const own = await list('lin_xia');
  // The s flag lets the dot cross line breaks, so this matches only where a waiting installation
  // stands before a finished one.
  expect(own).toMatch(/等待安装.*安装完成/s);
  expect(own).toMatch(/phone: '170\d{8}'/);
  expect(own).not.toMatch(/1390000\d{4}/);
  expect(await list('jiang_yifan')).not.toContain('等待安装');
  expect(await list('lin_xia', '&customer=lu_chen')).toContain('等待安装');
  expect(await list('lin_xia', '&customer=su_wan')).not.toContain('等待安装');
});

it('lists what is installed for the company that its reader works for now, and no other', async () => {
  const token = issueTicket('token', 'he_jianing');
  const cookies = { pin: 'he_jianing', wskey: issueTicket('wskey', 'he_jianing'), token };
  const installedIn = async (scval: string): Promise<readonly string[]> => {
    const form = { appid: 'selvo', t: String(Date.now()), hostSession: 'page', scval };
    // The page takes no company in its address. This signed call sets it for the login through
    // scval, so it has to come before the page is opened.
    expect(checkCall({ ...form, sign: signFor('page', signedText(form)) }, cookies)).toBeUndefined();
    return (await openWith('serviceForm/installations', token)).match(/AZ\d+/g) ?? [];
  };
  // The awaits run one after the other. Started together, the second call could switch the company
  // before the first list is read.
  const [inIndustry, inHongKong] = [await installedIn('T1'), await installedIn('T4')];
  // The product is zero if either list is empty, and then the comparison below would prove
  // nothing.
  expect(inIndustry.length * inHongKong.length).toBeGreaterThan(0);
  expect(inIndustry.filter((number) => inHongKong.includes(number))).toEqual([]);
});

// The order matters: the first visit finds nobody noted, the second notes the reader, and the
// third tries the same visit as a colleague, whose name must not replace the first.
it('notes once for the whole store who has received a customer', async () => {
  const visits = (pin: string, more?: string) => openWith('frontCategory/visits', issueTicket('token', pin), more);
  expect(await visits('lin_xia')).not.toContain('林夏');
  expect(await visits('lin_xia', '&received=V1')).toContain('林夏');
  const seen = await visits('zhou_yuan', '&received=V1');
  expect(seen).toContain('林夏');
  expect(seen).not.toContain('周远');
});
