/*
 * Checks that the picture tables agree with one another. The general map must hand out the very
 * same components as the topic tables, the Hong Kong pictures must look different from their plain
 * twins, and one name used in two tables must stay two pictures.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import * as ActivityVerificationImages from './activityVerification';
import * as CustomerAuthImages from './customerAuth';
import * as EmployeePointImages from './employeePoint';
import * as icons from './icons';
import * as OrderCheckoutImages from './orderCheckout';
import { Picture, type PictureSource } from './Picture';
import * as PrestoreImages from './prestore';
import * as ProductDetailImages from './productDetail';

/**
 * Widens the modules to string keys, so that names can be looked up in a loop.
 */
type Pictures = Record<string, PictureSource>;
const general: Pictures = icons;

const shared: [Pictures, string[]][] = [
  [CustomerAuthImages, ['customerAuth_iconTips', 'customerAuth_iconTipsClose']],
  [ProductDetailImages, ['productDetail_iconPrice2', 'no_product_img', 'purpleWarning']],
  [
    OrderCheckoutImages,
    ['moreGrayIcon', 'arrowDownIcon', 'orderDailyDepositEmptyIcon', 'dailyDepositTagIcon', 'dailyDepositHKTagIcon'],
  ],
  [PrestoreImages, ['filterIcon', 'filterRedIcon']],
  [
    EmployeePointImages,
    [
      ...['myPointsIcon', 'pointsIssueIcon', 'deductionPointsIcon', 'deleteIcon'],
      ...['appealingIcon', 'appealFailedIcon', 'appealSucceedIcon'],
    ],
  ],
];

test('the general map gives the same pictures as the tables', () => {
  for (const [table, names] of shared) {
    for (const name of names) {
      // Without this check a name absent from both tables would pass, as undefined equals
      // undefined.
      expect(table[name], name).toBeDefined();
      expect(general[name], name).toBe(table[name]);
    }
  }
});

test('each Hong Kong picture is another one than its twin', () => {
  freshApp();
  // Compares the markup, since two components are different functions even when they draw the
  // same.
  const drawn = (source: PictureSource) => render(<Picture source={source} />).container.innerHTML;
  const tables: Pictures = { ...ProductDetailImages, ...OrderCheckoutImages };
  const twins = Object.keys(tables).filter((name) => name.includes('HK'));
  // Six product names and one from the checkout. The count also keeps the loop from passing on an
  // empty list.
  expect(twins).toHaveLength(7);
  for (const name of twins) {
    // `HK` may stand inside a name: `dailyDepositHKTagIcon` is compared with
    // `dailyDepositTagIcon`.
    const [own, plain] = [tables[name], tables[name.replace('HK', '')]];
    expect(own && plain && drawn(own) !== drawn(plain), name).toBe(true);
  }
});

test('the checkout and the activity verification each have a scan icon of their own', () => {
  expect(OrderCheckoutImages.scanIcon).not.toBe(ActivityVerificationImages.scanIcon);
});
