/*
 * Recognises a photographed card by a code in the picture and answers with the data for that card.
 * Each ID card photo that was read gets a new id, kept in memory with the pin it was read for, so
 * that `isReadFor` can later check a filing.
 */
import { randomUUID } from 'node:crypto';
import { parseRecord } from '#/shell/utils/records';
import { codesIn } from '../core/codesIn';
import type { Answer } from '../core/types';
import { idCardOf, strangersCard } from '../session/data/idCards';
import { cardOfCode, type DemoCard } from './data/demoCards';

const notRecognised: Answer = { success: false, code: '2010031', message: '未能识别，请重新拍摄' };

/** Whose photos were read, by their ids. Who files others is asked for new ones. */
const readPhotos = new Map<string, string>();
/**
 * Also false for an id that was not given out.
 */
export const isReadFor = (pin: string, imageId: string): boolean => readPhotos.get(imageId) === pin;

/**
 * Consumes the request body, so it can run once per request. The first code that belongs to a card
 * decides; no picture or no known code gives undefined.
 */
async function cardIn(request: Request): Promise<DemoCard | undefined> {
  const form = new URLSearchParams(await request.text());
  const { imageBase64 } = parseRecord<{ imageBase64?: string }>(form.get('body')) ?? {};
  const codes = imageBase64 ? await codesIn(Buffer.from(imageBase64, 'base64')) : [];
  return codes.map(cardOfCode).find(Boolean);
}

/**
 * The bank card has no entry, so `readIdCard` does not recognise it.
 */
const sides: Partial<Record<DemoCard, (pin: string) => object>> = {
  front: idCardOf,
  back: () => ({ authority: '杭州市公安局滨江分局' }),
  other: () => strangersCard,
};

/** Answers what stands on the side that was photographed, whichever was asked for. */
export async function readIdCard(request: Request, pin: string): Promise<Answer> {
  const card = await cardIn(request);
  const side = card && sides[card]?.(pin);
  if (!side) return notRecognised;
  const imageId = randomUUID();
  readPhotos.set(imageId, pin);
  return { data: { ...side, imageId } };
}

export async function readBankCard(request: Request): Promise<Answer> {
  return (await cardIn(request)) === 'bank' ? { data: { cardNo: '6200000000000000007' } } : notRecognised;
}
