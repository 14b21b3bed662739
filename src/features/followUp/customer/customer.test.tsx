/*
 * Checks by rendering what a customer's card and portrait show and what pressing them does. One
 * complete base customer is shared, and each case spreads its own fields over it, so that a row
 * names only what matters to it. The card is boiled down to a string of short words and the
 * portrait to its text, which are then compared with what is expected. Presses are gathered
 * through handlers and spies, and names come from `t`, so that the checks don't hang on the
 * wording of a language.
 */
import { render, screen, within } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { KivClipboard } from '#/host/KivClipboard';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { FollowUpRecord, LeadStatus } from '../followUpRecords';
import { CustomerItem } from './CustomerItem';
import CustomerInfoView from './portrait/CustomerInfoView';

// `void` drops what `freshApp` returns, so the hook hands Vitest nothing to wait for or to run as
// a cleanup.
beforeEach(() => void freshApp({}));

const customer: FollowUpRecord = {
  id: '1',
  customerPin: 'pin',
  nickName: '晚晚',
  customerName: '苏*',
  dialable: true,
  trackReturnTime: '12-20',
  trackContent: '周末到店',
};
/**
 * The same numbers as in `CustomerItemTypeEnum`.
 */
const [list, detail] = [0, 1] as const;

/** What a card offers and says, in short. */
function offers(type: 0 | 1, trackStatus: LeadStatus, record: Partial<FollowUpRecord>): string {
  // Queries are bound to the container of this one render, so nothing else in the document can
  // answer them.
  const card = within(
    render(<CustomerItem type={type} info={{ ...customer, ...record }} trackStatus={trackStatus} />).container,
  );
  // `queryBy…` gives null for what is absent, where `getBy…` would throw, and the nulls are
  // filtered out. The words come in the order of this list, not in that of the screen: a card with
  // a call button and a note button gives "call note". "visit" is the noted text of the last talk,
  // "note" the button for noting one.
  return [
    card.queryByRole('button', { name: t('callCustomer') }) && 'call',
    card.queryByRole('button', { name: t('noDisturbancePeriod') }) && 'quiet',
    card.queryByText('周末到店') && 'visit',
    card.queryByRole('button', { name: t('trackingReturnVisit') }) && 'note',
    card.queryByText(t('toFollowUp')) && 'toFollowUp',
    card.queryByText(t('interested')) && 'interested',
  ]
    .filter(Boolean)
    .join(' ');
}

// Only two intentions are looked for by name, so `intentionTag: 2` adds no word. The rows with
// `list` show that the field matters: `intentionTag: 5` says nothing there, while
// `customerIntentionTag: 1` counts as interested.
it.each([
  [detail, 'WAITING_PROCESS', { status: 0 }, 'call note'],
  [detail, 'WAITING_PROCESS', { status: 0, dialable: false }, 'quiet note'],
  [detail, 'WAITING_PROCESS', { status: 0, intentionTag: 5 }, 'call visit note toFollowUp'],
  [detail, 'WAITING_PROCESS', { status: 1, intentionTag: 1 }, 'call visit interested'],
  [detail, 'OVERDUE', { status: 0, intentionTag: 5 }, 'visit toFollowUp'],
  [detail, 'PROCESSING_COMPLETE', { status: 1, intentionTag: 2 }, 'visit'],
  [list, 'WAITING_PROCESS', { status: 0, intentionTag: 5 }, ''],
  [list, 'WAITING_PROCESS', { status: 1, customerIntentionTag: 1 }, 'visit interested'],
] as const)('offers on a card of type %s in a lead that is %s what comes next: %o', (type, status, record, shown) => {
  // The whole string is compared, so an offer too many fails just as one too few does.
  expect(offers(type, status, record)).toBe(shown);
});

it('keeps the presses within a card apart from the one on the card', async () => {
  // Handlers and spies all write to this one array, so the order of what happened is checked as
  // well as the number.
  const pressed: string[] = [];
  // Makes a handler that writes down its own word and ignores whatever it is called with.
  const note = (what: string) => () => void pressed.push(what);
  // The spies stand in for the real clipboard and navigation, so a press only leaves a trace in
  // `pressed`.
  vi.spyOn(KivClipboard, 'setString').mockImplementation((text) => void pressed.push(`copied ${text}`));
  vi.spyOn(Actions, 'push').mockImplementation((route) => void pressed.push(JSON.stringify(route)));
  // The second call alone is summed up and gets pressed below, yet the route is expected to carry
  // both calls.
  const audioInfo = [
    { analyzeFlag: 0, analyzeContent: '一' },
    { analyzeFlag: 1, analyzeStatus: 2, analyzeContent: '二' },
  ];
  render(
    <CustomerItem
      type={detail}
      info={{ ...customer, status: 0, audioInfo }}
      trackStatus="WAITING_PROCESS"
      onPress={note('open')}
      onPressCall={note('call')}
      onPressRevisit={note('visit')}
    />,
  );
  // Four presses on things within the card, then one on plain text of the card, the customer's
  // pin, which must reach the card itself.
  await press(screen.getByRole('button', { name: t('callCustomer') }));
  await press(t('trackingReturnVisit'));
  await press('二');
  await press(t('copy'));
  await press('pin');
  // Built with `JSON.stringify` like the entry of the spy, so the keys must stand in the same
  // order: `routeName`, then `props`.
  const summary = JSON.stringify({ routeName: 'TrackingSummary', props: { audioInfo } });
  // Five presses, five entries: had a press within the card also reached the card, there would be
  // another "open" before the last.
  expect(pressed).toEqual(['call', 'visit', summary, 'copied pin', 'open']);
});

/**
 * The type is a text here and a number in the records, so the portrait has to match "0" with 0.
 */
const sources = [{ type: '0', name: '潜客转化' }];
const portrait = (record: Partial<FollowUpRecord>) =>
  render(<CustomerInfoView customerInfo={{ ...customer, ...record }} sourceTypeList={sources} />).container.textContent;

it('leaves out of a portrait what nobody knows, and takes unknown levels and days for none', () => {
  // There is no `areaName`, which must not leave a second space between city and street.
  const region = { provinceName: '浙江省', cityName: '杭州市', streetName: '长河街道', age: '2' };
  const known = { sourceType: 0, buyPower: '3', promotionLevel: 9, ...region };
  // The date can't be read, and the name of the store has eleven characters, one more than is
  // shown.
  const text = portrait({ ...known, thdList: [{ visitDate: '?', visitStore: '一二三四五六七八九十一' }] });
  // Buying power "3" is read twice: the top card takes the third name of its list,
  // `decentLifeLimitedIncome`, and the figures below take `juniorWhiteCollar`. The age stays out,
  // as the source isn't 1.
  expect(text).toContain(
    `潜客转化浙江省 杭州市 长河街道${t('purchasePowerDescription')}${t('decentLifeLimitedIncome')}`,
  );
  expect(text).toContain(`${t('juniorWhiteCollar')}${t('promotionSensitivity')}${t('noSensitivity')}`);
  expect(text).toContain(`1${t('competitor')}一二三四五六七八九十...`);
  // With source 1 the age comes before the region, and "2" is the second range.
  expect(portrait({ ...known, sourceType: 1 })).toContain(`${t('16to25')} · 浙江省`);
  // With source 2 the region goes. The empty `skuList` still counts as a list, so the name in
  // `vexaSkuName` isn't used in its place.
  expect(portrait({ ...known, sourceType: 2, skuList: [], vexaSkuName: '冰箱' })).not.toMatch(/浙江省|冰箱|undefined/);
});

it('stays whole where the gateway has nothing but holes', () => {
  const holes = Object.fromEntries(
    ['customerPin', 'sex', 'age', 'buyPower', 'promotionLevel', 'modelProb', 'provinceName', 'userTypeNameList'].map(
      (name) => [name, null],
    ),
  );
  // The cast to `object` lets nulls through that `FollowUpRecord` doesn't allow in these places.
  const lists = { thdList: [{ visitStore: null }], skuList: [{ skuName: null }], audioInfo: null } as object;
  expect(portrait({ sourceType: 0, ...holes, ...lists })).not.toMatch(/null|undefined|NaN|Invalid/);
  render(<CustomerItem type={detail} info={{ id: '1', ...holes, ...lists }} onPress={() => {}} />);
  // The markup is searched rather than the text, so a "null" in an attribute is found too.
  expect(document.body.innerHTML).not.toMatch(/null|undefined/);
});

it('calls from the portrait only while the lead waits and the customer may be called', async () => {
  const onPressCall = vi.fn();
  const open = (record: Partial<FollowUpRecord>, trackStatus: LeadStatus) =>
    render(<CustomerInfoView customerInfo={{ ...customer, ...record }} {...{ trackStatus, onPressCall }} />);
  // Each portrait is unmounted before the next is opened, so no earlier call button is left in the
  // document.
  open({}, 'OVERDUE').unmount();
  const quiet = open({ dialable: false }, 'WAITING_PROCESS');
  await press(t('contactPotCusNoDistur'));
  quiet.unmount();
  expect(onPressCall).not.toHaveBeenCalled();
  open({}, 'WAITING_PROCESS');
  await press(t('contactPotentialCustomer'));
  // One call with one argument: the handler gets the record, not the event of the press.
  expect(onPressCall.mock.calls).toEqual([[customer]]);
});
