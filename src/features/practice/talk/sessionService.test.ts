/*
 * Checks how raw values are put into the form that the gateway takes: the end of a session for its
 * several statuses, and the session key of a new one.
 */
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { buildSessionEndParams, fetchCreateSession } from './sessionService';

// Blank texts are dropped, seconds are cut to whole ones and not below 0, and the unknown status 7
// is left out.
test.each([
  [{ sessionKey: ' ', status: 1 }, undefined],
  [
    { sessionKey: ' k ', status: 1 },
    { sessionKey: 'k', status: 1, videoDuration: 0 },
  ],
  [
    { sessionKey: 'k', status: 1, videoDuration: '12.9' },
    { sessionKey: 'k', status: 1, videoDuration: 12 },
  ],
  [
    { sessionKey: 'k', status: '2', videoUrl: ' ' },
    { sessionKey: 'k', status: 2 },
  ],
  [
    { sessionKey: 'k', status: 2, videoUrl: 'u', videoDuration: -5 },
    { sessionKey: 'k', status: 2, videoUrl: 'u', videoDuration: 0 },
  ],
  [
    { sessionKey: 'k', status: 3, videoUrl: 'u' },
    { sessionKey: 'k', status: 3 },
  ],
  [
    { sessionKey: 'k', status: 7, videoUrl: ' u ' },
    { sessionKey: 'k', videoDuration: 0, videoUrl: 'u' },
  ],
])('the end %o is sent as %o', (end, params) => expect(buildSessionEndParams(end)).toEqual(params));

// isVideoOf compares the key strictly with a part of the path, so a number would never match.
test('a key that comes as a number is a text, since it names the video', async () => {
  freshApp({ answers: { 'app.simulation.session.create': { data: { sessionKey: 20261224 } } } });
  expect((await fetchCreateSession({ scenarioCode: 'SC1' })).data).toEqual({ sessionKey: '20261224' });
});
