/*
 * Compares the processor time of a jump to a letter in a long list of friends with that in a short
 * one. Each visit opens a new page, reaches the list, warms it up with one round of jumps and then
 * measures further rounds. The row's ratio is the median of the long visits over the median of the
 * short ones.
 */
import type { Browser } from 'playwright-core';
import { button } from '../tests/signIn.ts';
import { cpuTime, median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/**
 * With three visits the median is the middle one, so a single disturbed visit doesn't decide the
 * result.
 */
const VISITS = 3;
const ROUNDS = 2;
/** Both lists have them. */
const LETTERS = ['S', 'B', 'M', 'F', 'R', 'H'];

/** Processor time for a jump to a letter among all friends of a staff member, in milliseconds. */
async function visit(browser: Browser, url: string, account: string, count: number): Promise<number> {
  // A new page for each visit, so nothing drawn by the one before counts here.
  const { page, session } = await newMeasured(browser);
  await page.goto(`${url}?as=${account}`);
  await button(page, '更多').first().click();
  await button(page, '圈友管理').first().click();
  await page.getByRole('tab', { name: '通讯录' }).click();
  // Waits for the exact total, so the measurement can't begin on a list that is still loading or
  // has another length. String(2000) gives "2000", without a separator.
  await page.getByText(String(count), { exact: true }).waitFor();
  const jump = async (letter: string) => {
    await page.getByRole('button', { name: letter, exact: true }).click();
    // The heading shows that the jump has arrived, not merely that the button was pressed.
    await page.getByRole('heading', { name: letter, exact: true }).waitFor();
    // What is drawn behind the jump counts with it.
    await page.waitForTimeout(300);
  };
  // One unmeasured round, which takes the first-time costs of each letter.
  for (const letter of LETTERS) await jump(letter);
  const before = await cpuTime(session);
  for (let round = 0; round < ROUNDS; round += 1) for (const letter of LETTERS) await jump(letter);
  const time = (await cpuTime(session)) - before;
  await page.context().close();
  // Two rounds of six letters make 12 jumps, so 60 ms in all count as 5 ms for one.
  return time / (ROUNDS * LETTERS.length);
}

/** A letter index of 2,000 circle friends beside one of 50. */
export async function benchCircleFriends(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const visits: Array<{ many: number; few: number }> = [];
  for (let i = 0; i < VISITS; i += 1) {
    // Long and short visits alternate, so a slow spell of the machine falls on both sides.
    visits.push({ many: await visit(browser, url, 'manager', 2000), few: await visit(browser, url, 'guide', 50) });
  }
  await close();
  const many = median(visits.map((one) => one.many));
  const few = median(visits.map((one) => one.few));
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  return [
    {
      name: 'circle friends: a jump to a letter among 2,000 (bare: among 50)',
      selvo: ms(many),
      bare: ms(few),
      measured: many / few,
      aim: 1.5,
    },
  ];
}
