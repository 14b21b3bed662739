/*
 * Checks that joining keeps both handlers under their ids, and that an id found in two records
 * throws an error naming it.
 */
import { expect, it } from 'vitest';
import { joinFunctions } from './joinFunctions';

it('joins the functions of all rooms, and refuses two with one id', () => {
  const [cart, order] = [() => ({}), () => ({})];
  const id = ['app', 'cart'].join('.');
  expect(joinFunctions({ 'app.cart': cart }, { 'app.order': order })).toEqual({ 'app.cart': cart, 'app.order': order });
  expect(() => joinFunctions({ 'app.cart': cart }, { 'app.order': order, [id]: order })).toThrow('"app.cart"');
});
