import { expect, it } from 'vitest';
import { createGateway } from '../core/gateway';
import { issueTicket } from '../core/keys';
import { issueJumpToken, JUMP_ADDRESS } from './visitors';

const gateway = createGateway();
const open = (address: string) => gateway(new Request(`http://localhost${address}`));
const jump = (to: string, token = issueJumpToken('lin_xia')) =>
  open(`${JUMP_ADDRESS}?wjmpkey=${token}&to=${encodeURIComponent(to)}`);

it('shows pages that reach nothing of the application and stand in no foreign frame', async () => {
  const page = await open('/gateway/pages/productSpecifications?skuId=100200003');
  expect(await page.text()).toContain('100200003');
  const policy = page.headers.get('content-security-policy');
  expect(policy).toMatch(/^sandbox (?!.*allow-same-origin).*frame-ancestors 'self'$/);
  for (const name of ['productSpecifications?skuId=1', 'constructor', 'none'])
    expect((await open(`/gateway/pages/${name}`)).status).toBe(404);
});

it('opens our own pages alone with the login', async () => {
  expect(await (await jump('/gateway/pages/helpPrice')).text()).toContain('林夏');
  expect(await (await open('/gateway/pages/helpPrice')).text()).not.toContain('林夏');
  // Of somebody in Hong Kong the name stands as it is written there, in English too.
  const page = await jump('/gateway/pages/helpPrice', issueJumpToken('he_jianing'));
  expect(await page.text()).toContain('<span lang="en">何佳寧</span>');
  const refused = [
    jump('https://other.test/gateway/pages/helpPrice'),
    jump('//other.test/gateway/pages/helpPrice'),
    jump('/gateway/files/a.html'),
    jump('/gateway/pages/helpPrice', 'guessed'),
  ];
  for (const answer of refused) expect((await answer).status).toBe(403);
  expect((await jump('http://[')).status).toBe(400);
});

it('shows the visits of customers to staff alone, by the login in the address', async () => {
  const visits = (code: string) => open(`/gateway/pages/frontCategory/visits?code=${code}`).then((page) => page.text());
  expect(await visits(issueTicket('token', 'lin_xia'))).toContain('周女士');
  expect(await visits(issueTicket('view', 'lin_xia'))).not.toContain('周女士');
  expect(await visits('')).not.toContain('周女士');
});
