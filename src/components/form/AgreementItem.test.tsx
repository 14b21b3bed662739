/*
 * Renders two agreements as a `MultiAgreement` and checks the text that the titles join into in
 * each language, and that a click or Enter on a title pushes that agreement's page.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { i18n } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { MultiAgreement } from './AgreementItem';

const agreements = [
  { key: 'privacy', title: 'Privacy' },
  { key: 'userUse', title: 'Terms' },
] as const;

// The language belongs to the shared i18n instance and would leak into the next test. The press
// test finds its title by '《Terms》', brackets that are drawn only in Chinese.
afterEach(() => void i18n.changeLanguage('zh_CN'));

// Without a prefix English starts with a space, the separator at index 0, and a prefix takes its
// place: 'the ' gives 'the Privacy, Terms'.
test.each([
  ['zh_CN', undefined, '《Privacy》《Terms》'],
  ['zh_HK', () => '閱讀', '閱讀《Privacy》《Terms》'],
  ['en_US', undefined, ' Privacy, Terms'],
  ['en_US', () => 'the ', 'the Privacy, Terms'],
])('in %s the titles read as one sentence', async (language, prefix, sentence) => {
  await i18n.changeLanguage(language);
  const { container } = render(<MultiAgreement agreementTypeList={agreements} getFirstPrefixElem={prefix} />);
  expect(container.textContent).toBe(sentence);
});

test.each([
  ['a press', fireEvent.click],
  ['Enter', (title: Element) => fireEvent.keyDown(title, { key: 'Enter' })],
])('%s on a title opens its agreement', (_, press) => {
  const push = vi.spyOn(Actions, 'push').mockReturnValue(undefined);
  render(<MultiAgreement agreementTypeList={agreements} />);
  press(screen.getByText('《Terms》'));
  expect(push.mock.calls).toEqual([[{ routeName: 'CommonAgreementPage', props: { agreementType: agreements[1] } }]]);
});
