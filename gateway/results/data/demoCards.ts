/** The cards of the demo company. The gateway can't read letters: it goes by the code on each of them. */
export const demoCards = {
  front: 'selvo.example/card/front',
  back: 'selvo.example/card/back',
  /** The front of somebody else's. */
  other: 'selvo.example/card/other',
  bank: 'selvo.example/card/bank',
  /** Too blurred to be read. */
  blurred: 'selvo.example/card/blurred',
} as const;

export type DemoCard = keyof typeof demoCards;

export const cardOfCode = (code: string): DemoCard | undefined =>
  (Object.keys(demoCards) as DemoCard[]).find((card) => demoCards[card] === code);
