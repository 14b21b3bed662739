import { useRef, useState } from 'react';
import type { ScanOptions, ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import type { GiftRecord } from '../giftRecords';
import { cardPlaceholder } from './cardPlaceholder';

/** One of the units of a gift that go out with a card number. */
export interface CardPlace {
  giftCode: string;
  index: number;
}
type CardNumbers = Readonly<Record<string, readonly string[]>>;

const emptyNumbers = (gifts: readonly GiftRecord[], unitsUntold: number): CardNumbers =>
  Object.fromEntries(
    gifts
      .map(({ receiveNum, ...gift }) => ({ ...gift, units: receiveNum ?? unitsUntold }))
      .filter(({ cardManage, units }) => cardManage && units > 0)
      .map(({ giftCode, units }) => [giftCode, Array.from({ length: units }, () => '')]),
  );

interface Rules {
  scanOptions?: ScanOptions;
  /** How many there are of a gift that doesn't tell. */
  unitsUntold?: number;
  /** Blanks around what is typed are no part of the number. */
  isTrimmed?: boolean;
}

/** The card numbers of a receipt's gifts. Each is checked as soon as it is there. */
export function useCardNumbers(
  gifts: readonly GiftRecord[],
  { scanOptions, unitsUntold = 0, isTrimmed = false }: Rules = {},
) {
  const [cardNumObj, setCardNumObj] = useState(() => emptyNumbers(gifts, unitsUntold));
  /** Answers meet what is typed by then, drawn or not. */
  const latest = useRef(cardNumObj);
  const [scanners] = useState(newestOnly);
  useRouteClosed(scanners.drop);

  const textOf = ({ giftCode, index }: CardPlace) => latest.current[giftCode]?.[index] ?? '';
  const setText = useSteady(({ giftCode, index }: CardPlace, text: string) => {
    const cards = latest.current[giftCode]?.map((one, at) => (at === index ? text : one)) ?? [];
    latest.current = { ...latest.current, [giftCode]: cards };
    setCardNumObj(latest.current);
  });
  const isValid = (cardNum: string, { giftCode }: CardPlace) =>
    dispatch({ type: 'GiftVerification/getGiftInfo', payload: { cardNum, giftCode } });

  const checkCard = useSteady(async (place: CardPlace) => {
    const text = textOf(place);
    if (!text.trim()) return;
    const isRefused = (await isValid(isTrimmed ? text.trim() : text, place)) === false;
    // What was typed meanwhile has a check of its own.
    if (isRefused && textOf(place) === text) setText(place, '');
  });

  async function scanCardCallBack(place: CardPlace, data: string, isOpen: () => boolean): Promise<void> {
    const before = textOf(place);
    // A terminal closes its scan page by itself.
    const isScanner = getCurrentRouteName().at(-1)?.startsWith('ScanPage');
    const closeScanner = pageCloser();
    const isAccepted = await isValid(data, place);
    if (isAccepted === undefined || textOf(place) !== before) return;
    setText(place, isAccepted ? data : '');
    if (isAccepted && isOpen() && isScanner) closeScanner();
  }
  const scanCard = useSteady((place: CardPlace, giftType: string) => {
    const isOpen = scanners.begin();
    void dispatch({
      type: 'Common/toScanPage',
      payload: {
        autoCloseNativeScanPage: true,
        placeholderText: t(cardPlaceholder(giftType)),
        scanOnce: false,
        barCodeTypes: ['code128'],
        ...scanOptions,
      },
      scanCallback: ({ data }: ScanResult) => void (data.trim() && scanCardCallBack(place, data, isOpen)),
    });
  });

  const canUseCode = Object.values(cardNumObj).every((cards) => cards.every(Boolean));
  return { cardNumObj, canUseCode, setText, checkCard, scanCard };
}
