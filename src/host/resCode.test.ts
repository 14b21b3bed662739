/*
 * Checks how a host's code, together with the method's name, is turned into a `resCode`, and what
 * becomes of empty answers.
 */
import { expect, it } from 'vitest';
import { appendArrayResCode, appendResCode } from './resCode';

// "label" names a text field of the row, not a method's row, so the general code applies. With
// only `errorCode` there is no `code` to look up, and the fallback 880700 is given.
it.each([
  [{ code: 0 }, 'uploadFile', '880000'],
  [{ code: '0' }, undefined, '880000'],
  [{ code: 1 }, undefined, '880700'],
  [{ code: 1 }, 'requestPermission', '880705'],
  [{ code: '-1' }, undefined, '880701'],
  [{ code: -1 }, 'checkAndRequestPermission', '880700'],
  [{ code: -2 }, 'uploadBase64File', '880704'],
  [{ code: -2 }, 'saveImage', '880702'],
  [{ code: 2 }, 'uploadFile', '880706'],
  [{ code: 5 }, undefined, '880700'],
  [{ code: 1 }, 'label', '880700'],
  [{ errorCode: 0 }, undefined, '880700'],
  [undefined, 'uploadFile', '880700'],
  [null, undefined, '880701'],
])('%o of %s has the result code %s', (answer, method, resCode) => {
  expect(appendResCode(answer, 'code', method)).toMatchObject({ resCode });
});

it('turns an empty answer into a failure and keeps the others as they are', () => {
  expect(appendResCode('')).toEqual({ code: -1, description: '返回值为空', resCode: '880701' });
  // The list is changed in place; null can't carry a code and stays null.
  const list = [{ code: 0, data: 'a.jpg' }, null];
  expect(appendArrayResCode(list)).toBe(list);
  expect(list).toEqual([{ code: 0, data: 'a.jpg', resCode: '880000' }, null]);
});
