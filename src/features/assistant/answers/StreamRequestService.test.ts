/*
 * Runs StreamRequestService against a local gateway and collects what its callback hears. The
 * question chooses how the gateway behaves: "/breaks", "/nothing" and "/endless" stand for
 * disturbed answers, other words for ordinary ones. Login, tenant and connection are set up before
 * each test, because the service puts them into the address of its request. The tests hold it to
 * one promise above others: however an answer goes, its end is heard.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { isLoginExpiredShown } from '#/components/dialog/loginExpiredDialog';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { type AnswerRecord, StreamRequestService } from './StreamRequestService';

serveGateway();
beforeEach(() => {
  freshApp();
  connect();
  signIn();
  Global.vexaLoginInfo = { pin: 'lin_xia' };
  Global.identityInfo.currTenant = 'F0';
});

const failure = { isFinished: false, content: t('aiNetWorkErrorTip') };
const end = { isFinished: true };

/**
 * Passing the service of an earlier question asks again on the same object, which is what ends the
 * earlier answer.
 */
function ask(keyword: string, service = new StreamRequestService()) {
  const heard: AnswerRecord[] = [];
  service.questionMirek({ keyword, traceId: 'talk', callback: (record) => heard.push(record) });
  // Starts polling at once, even if nobody awaits it, so a question left without an end for 5
  // seconds would fail as an unhandled rejection.
  const ended = vi.waitFor(() => expect(heard).toContainEqual(end), 5000);
  return { service, heard, ended };
}

it('tells the whole answer so far, again and again, and its end once', async () => {
  const { heard, ended } = ask('日常订金怎么退');
  await ended;
  const pieces = heard.flatMap((record) => ('finished' in record ? record : []));
  const last = pieces.at(-1);
  // The one record that isn't a piece is the end, so this also rules out a failure or a second
  // end.
  expect(pieces.length).toBe(heard.length - 1);
  // Pieces hold the text from its start and not just what was added, so "ab" may be followed by
  // "abc" but not by "c".
  expect(pieces.every(({ content }) => last?.content.startsWith(content))).toBe(true);
  expect(last).toMatchObject({ finished: true, traceId: 'talk', reqId: expect.stringMatching(/./) });
  expect(pieces[0]?.finished).toBe(false);
});

it.each<[string, string, object[]]>([
  ['breaks off', '/breaks', [failure, end]],
  ['brings nothing', '/nothing', [end]],
])('ends an answer that %s', async (_, question, expected) => {
  const { heard, ended } = ask(question);
  await ended;
  // Pieces of the answer carry a reqId and are left out, since how many come before the break
  // doesn't matter.
  expect(heard.filter((record) => !('reqId' in record))).toEqual(expected);
});

it('leads a refused login to its end, and writes none into the log', async () => {
  const written = vi.spyOn(console, 'error').mockReturnValue();
  Global.token = 'worn.out';
  const { heard, ended } = ask('佣金');
  await ended;
  expect(heard).toEqual([failure, end]);
  expect(isLoginExpiredShown()).toBe(true);
  expect(JSON.stringify(written.mock.calls)).not.toContain('worn.out');
});

it('ends the answer before when it is asked again, and hears nothing after it was closed', async () => {
  const first = ask('/endless');
  await vi.waitFor(() => expect(first.heard.length).toBeGreaterThan(0));
  const second = ask('佣金', first.service);
  // Checked without waiting: asking again closes the old connection first, and its end is heard
  // before questionMirek returns.
  expect(first.heard.at(-1)).toEqual(end);
  const heardFirst = first.heard.length;
  await vi.waitFor(() => expect(second.heard.length).toBeGreaterThan(1));
  second.service.closeConnection();
  // The service has already let go of the connection, so closing again does nothing.
  second.service.closeConnection();
  const heardSecond = second.heard.length;
  expect(second.heard.at(-1)).toEqual(end);
  // Leaves time for late events, which would raise one of the counts.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect([first.heard.length, second.heard.length]).toEqual([heardFirst, heardSecond]);
});
