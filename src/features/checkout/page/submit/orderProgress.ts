import type { CreatedOrder, OrderRequest } from '../../settlementRecords';

/** What was ordered. Without `order` its answer was lost, and it may be there. */
interface Ordered {
  request: OrderRequest;
  order?: CreatedOrder;
}

/** Where a checkout stands on the way to an order that pays. */
type Step =
  /** Staff change what they like. An order that is made already goes on with the next press. */
  | { name: 'open' }
  /** The button was pressed for the sum that shows; there may be questions to answer. */
  | { name: 'pressed' }
  /** The order is being made or sent: nobody leaves before the answer. */
  | { name: 'ordering' }
  /** It has gone on, and what it leads to still opens. */
  | { name: 'opening' }
  /** It has gone on while another page lay above: `next` follows once staff are back. */
  | { name: 'waiting'; next: () => void }
  /** It has gone on: whatever is pressed here comes too late. */
  | { name: 'through' };

/** The way of a checkout's order, one step at a time. */
export function orderProgress() {
  let step: Step = { name: 'open' };
  let ordered: Ordered | undefined;
  let isOutOfSight = false;
  const is = (...names: readonly Step['name'][]) => names.includes(step.name);
  const isUnderWay = () => is('ordering', 'opening');

  return {
    isPressed: () => is('pressed'),
    isUnderWay,
    isThrough: () => is('opening', 'waiting', 'through'),

    press(): void {
      step = { name: 'pressed' };
    },
    /** Another sale has come between: what was pressed before would order for a sum that nobody has seen. */
    takeBackPress(): void {
      if (is('pressed')) step = { name: 'open' };
    },
    /** Makes the order, or sends it on its way. */
    async run(work: () => Promise<void>): Promise<void> {
      if (isUnderWay()) return;
      step = { name: 'ordering' };
      try {
        await work();
      } finally {
        if (is('ordering')) step = { name: 'open' };
        else if (is('opening')) step = { name: 'through' };
      }
    },
    goOn(): void {
      step = { name: isUnderWay() ? 'opening' : 'through' };
    },
    /** It couldn't go on after all, and the next press tries again. */
    stay(): void {
      if (is('opening')) step = { name: 'ordering' };
    },
    waitFor(next: () => void): void {
      step = { name: 'waiting', next };
    },
    comeBack(): void {
      if (step.name !== 'waiting') return;
      const { next } = step;
      step = { name: 'through' };
      next();
    },

    ordered: () => ordered,
    /** Nobody knows whether the order was made. */
    isUnknown: () => ordered !== undefined && !ordered.order,
    /** The order was sent on its way to payment, and nobody knows whether it has arrived there. */
    isOutOfSight: () => isOutOfSight,
    loseSight(): void {
      isOutOfSight = true;
    },
    note(request: OrderRequest, order?: CreatedOrder): void {
      ordered = { request, order };
    },
  };
}
