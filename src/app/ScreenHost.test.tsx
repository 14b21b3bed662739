import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen as page, render } from '@testing-library/react';
import { type ContextType, useState } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivDialog } from '#/components/dialog/KivDialog';
import { normalKind, SaleKindProvider } from '#/features/product/saleKind';
import { interruptSale } from '#/features/session/waitingSales';
import { i18n } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { VexaDialog } from '#/kit/VexaDialog';
import { type Screen, screen } from '#/shell/feature';
import { useSelect } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import { ScreenHost } from './ScreenHost';

/**
 * Counts mounts, not draws: the state initializer runs once per mount, so a redraw keeps its
 * number and a higher one proves that the screen was built anew.
 */
let drawn = 0;
function Numbered() {
  const [number] = useState(() => ++drawn);
  return <Text>{`drawn ${number}`}</Text>;
}

const Asking = () => <KivDialog show contentText="取消此订单？" />;

const show = (name: string, entry: Screen) =>
  act(async () => render(<ScreenHost name={name} screen={entry} params={undefined} />));

beforeEach(() => {
  freshApp();
  drawn = 0;
});

it('offers to load a screen again whose code did not arrive', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The first load fails and later ones succeed. The error view never mounted Numbered, so the
  // screen that comes after the reload is still number 1.
  const load = vi
    .fn<() => Promise<{ default: typeof Numbered }>>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: Numbered });
  await show('Broken', screen(load));
  vi.useFakeTimers();
  fireEvent.click(page.getByRole('button', { name: '重新加载' }));
  await act(() => vi.advanceTimersByTimeAsync(200));
  expect(page.getByText('drawn 1')).toBeTruthy();
});

// The error boundary's key holds the language, so Home is mounted a second time. For 'Loading' the
// key leaves the language out, and the first mount stays.
it.each([
  ['Home', 'drawn 2'],
  ['Loading', 'drawn 1'],
])('in another language %s shows "%s"', async (name, text) => {
  await show(
    name,
    screen(async () => ({ default: Numbered })),
  );
  await act(() => i18n.changeLanguage('zh_HK'));
  expect(page.getByText(text)).toBeTruthy();
  // The language outlives the test, and the ones below look for Chinese texts.
  await act(() => i18n.changeLanguage('zh_CN'));
});

it('takes the questions of a screen away while another lies above it, and brings them back', async () => {
  const turns = new Map<string, () => void>();
  let isOnTop = true;
  const navigation = {
    isFocused: () => isOnTop,
    addListener(event: string, turn: () => void) {
      turns.set(event, turn);
      return () => turns.delete(event);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const entry = screen(async () => ({ default: Asking }));
  await act(async () =>
    render(
      <NavigationContext value={navigation}>
        <ScreenHost name="Orders" screen={entry} params={undefined} />
      </NavigationContext>,
    ),
  );
  const turn = (next: boolean) =>
    act(() => {
      // Must change before the listener runs, so that isFocused already gives the new answer when
      // asked.
      isOnTop = next;
      turns.get(next ? 'focus' : 'blur')?.();
    });
  // getByText throws when nothing matches, which makes this line a check of its own.
  page.getByText('取消此订单？');
  turn(false);
  expect(page.queryByText('取消此订单？')).toBeNull();
  turn(true);
  page.getByText('取消此订单？');
});

function Choice() {
  const { dispatch } = useSale();
  const businessType = useSelect((state) => state.Common.businessType);
  return (
    <Text onPress={() => dispatch({ type: 'Common/setBusinessType', businessType: 'publicSales' })}>
      {`sale: ${businessType}`}
    </Text>
  );
}
const Choosing = () => (
  <SaleKindProvider kind={normalKind}>
    <VexaDialog show>
      <Choice />
    </VexaDialog>
  </SaleKindProvider>
);

it('a sheet goes on with the sale of its screen, also when a notice has begun another one', async () => {
  const app = freshApp();
  // The sheet is drawn in this host, outside the tree of the screen, so it knows the screen's sale
  // only if ScreenHost passes it along.
  render(<OverlayHost />);
  await show(
    'Goods',
    screen(async () => ({ default: Choosing })),
  );
  act(() => interruptSale());
  fireEvent.click(page.getByText(/^sale/));
  page.getByText('sale: publicSales');
  // The choice reached the sale of the screen; the application's current state must not have taken
  // it.
  expect(app.getState().Common.businessType).toBe('');
});
