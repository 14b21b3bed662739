/*
 * Compiles the texts made by startScript and endScript and runs each against a plain object that
 * plays the page's window. The spies on that object show what the page's own functions receive,
 * and its keys show whether a script touched it at all.
 */
import { expect, it, vi } from 'vitest';
import { endScript, startScript } from './callScripts';

const origin = 'https://calls.selvo.example';
/**
 * Signs that have a meaning in script or HTML text. They must reach the page as plain data,
 * unchanged.
 */
const hostile = `");alert(1);//\n</script>'\u2028`;
const call = {
  uuid: hostile,
  appCode: 'a',
  bizKey: hostile,
  bizType: 3,
  mobile: hostile,
  voiceLine: '1',
  userData: '[{"lead":"7"}]',
  userRealIp: '10.0.0.1',
};

function run(script: string, window: Record<string, unknown>, from = origin) {
  // The spread makes a new object, so handlers that the script assigns are found on the returned
  // page.
  const page = { location: { origin: from, protocol: 'https:' }, ...window };
  new Function('window', script)(page);
  return page as typeof page & Record<string, () => void>;
}

it('hands the calling page its call as it was told, and hears of its end', () => {
  const startTelephoneCalling = vi.fn();
  const postMessage = vi.fn();
  const page = run(startScript(origin, call, 'lin_xia'), { startTelephoneCalling, KivWebView: { postMessage } });
  page.telephonePageOnload?.();
  expect(startTelephoneCalling).toHaveBeenCalledWith({
    uuid: hostile,
    appCode: 'a',
    bizKey: hostile,
    bizType: 3,
    bPin: 'lin_xia',
    mobile: hostile,
    voiceLine: '1',
    external: { userRealIp: '10.0.0.1' },
    userData: [{ lead: '7' }],
    autoDial: true,
    maxRetrys: 1,
  });
  page.closeTelephoneDialog?.();
  expect(postMessage).toHaveBeenCalledWith('{"functionId":"close"}');

  const closeTelephonePage = vi.fn();
  run(endScript(origin, hostile), { closeTelephonePage });
  expect(closeTelephonePage).toHaveBeenCalledWith(hostile);
});

it('tells a page of somebody else nothing', () => {
  // The damaged userData becomes null instead of throwing, so only the foreign origin decides
  // here.
  const page = run(startScript(origin, { ...call, userData: '{' }), {}, 'https://elsewhere.example');
  expect(Object.keys(page)).toEqual(['location']);
});
