/*
 * Checks the kit's dialogs and overlays as a user meets them, by role, name, focus, presses and
 * the back key. Tests of VexaDialog go through `open`, which renders `Page`; its state really
 * closes the dialog. The other dialogs are rendered with `show` fixed, so they outlast each press
 * and the calls they make can be collected in a list and compared in order.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { pressBack } from '#/../web/backKey';
import { addOverlay, OverlayHost, removeOverlay } from './Portal';
import { VexaAlertDialog, type VexaAlertDialogProps } from './VexaAlertDialog';
import { VexaConfirmDialog } from './VexaConfirmDialog';
import { VexaDialog, type VexaDialogProps } from './VexaDialog';
import { VexaDialog2, type VexaDialog2Props } from './VexaDialog2';

/**
 * `show` and `onClose` stand after the spread, so a test can't replace them. The typed name lives
 * here, outside the dialog, so each change redraws the page and the dialog with it. OverlayHost
 * stands beside `main`, which lets a test tell a dialog drawn above the screen from one drawn in
 * place.
 */
function Page(props: VexaDialogProps) {
  const [show, setShow] = useState(false);
  const [name, setName] = useState('');
  return (
    <>
      <main>
        <input type="button" value="打开" onClick={() => setShow(true)} />
        <VexaDialog accessibilityLabel="改名" {...props} show={show} onClose={() => setShow(false)}>
          <input aria-label="名字" value={name} onChange={(event) => setName(event.target.value)} />
          <input type="button" value="完成" onClick={() => setShow(false)} />
        </VexaDialog>
      </main>
      <OverlayHost />
    </>
  );
}

const button = (name: string) => screen.getByRole('button', { name });

/**
 * A simulated click doesn't move the focus, so the opener is focused by hand first. It is returned
 * as the element that must have the focus again after closing.
 */
function open(props: VexaDialogProps = {}) {
  render(<Page {...props} />);
  const opener = button('打开');
  opener.focus();
  fireEvent.click(opener);
  return opener;
}

test('draws above the screens, keeps the focus inside and gives it back', () => {
  const opener = open();
  const dialog = screen.getByRole('dialog', { name: '改名' });
  expect(dialog.closest('main')).toBeNull();
  expect(document.activeElement).toBe(dialog);

  const field = screen.getByLabelText('名字');
  fireEvent.change(field, { target: { value: '林知夏' } });
  // The same element must still be there after the redraw; a dialog mounted anew at each change
  // would lose the focus while somebody types.
  expect(screen.getByDisplayValue('林知夏')).toBe(field);

  // A simulated Tab moves no focus by itself, so what is seen here is the work of the focus trap:
  // from the last control round to the first, and back again with Shift.
  button('完成').focus();
  fireEvent.keyDown(document.activeElement as Element, { key: 'Tab' });
  expect(document.activeElement).toBe(field);
  fireEvent.keyDown(field, { key: 'Tab', shiftKey: true });
  expect(document.activeElement).toBe(button('完成'));

  fireEvent.click(button('完成'));
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(document.activeElement).toBe(opener);
});

test('a closed dialog is still seen on its way out, but does nothing any more', () => {
  // The test keeps hold of the animation, so it decides when the way out ends, by calling the
  // `onfinish` that was set on it.
  const animation: Partial<Animation> = {};
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  Object.assign(HTMLElement.prototype, { animate: () => animation });
  try {
    const opener = open();
    fireEvent.click(button('完成'));
    expect(screen.queryByRole('dialog')).toBeNull();
    expect(document.activeElement).toBe(opener);
    // Queries by role pass over what is `aria-hidden`, hence no dialog above; a query by label
    // still finds the field in the fading picture.
    const picture = screen.getByLabelText('名字').closest<HTMLElement>('[aria-hidden]');
    expect(picture?.inert).toBe(true);
    animation.onfinish?.call(animation as Animation, new Event('finish') as AnimationPlaybackEvent);
    expect(screen.queryByLabelText('名字')).toBeNull();
  } finally {
    // `animate` was put on the prototype by hand, so unstubbing the globals would not take it away
    // from later tests.
    Reflect.deleteProperty(HTMLElement.prototype, 'animate');
    vi.unstubAllGlobals();
  }
});

// Only `overlayClickable` is given, as `dismiss` takes its value from it: false leaves the one
// dialog through both attempts, true closes it each time.
test.each([
  [false, 1],
  [true, 0],
])('with overlayClickable %s, back and a press beside the box leave %i dialogs', (overlayClickable, left) => {
  open({ overlayClickable });
  act(pressBack);
  expect(screen.queryAllByRole('dialog')).toHaveLength(left);
  // Where back has already closed the dialog, it is opened again, so that the press beside the box
  // is tried on its own.
  if (!left) fireEvent.click(button('打开'));
  fireEvent.click(screen.getByTestId('dialogOverlay'));
  expect(screen.queryAllByRole('dialog')).toHaveLength(left);
});

test('a caller can take the back press itself', () => {
  const onRequestClose = vi.fn();
  open({ overlayClickable: true, onRequestClose });
  act(pressBack);
  expect(onRequestClose).toHaveBeenCalledOnce();
  expect(screen.getByRole('dialog')).toBeTruthy();
});

test('tells once that it has gone, when it really has', () => {
  // The check runs inside the callback, so it sees the screen at the very moment of the call, not
  // after it.
  const onDismiss = vi.fn(() => expect(screen.queryByRole('dialog')).toBeNull());
  // `dismiss` alone lets back close the dialog, though a press beside the box still does nothing.
  open({ onDismiss, dismiss: true });
  expect(onDismiss).not.toHaveBeenCalled();
  act(pressBack);
  expect(onDismiss).toHaveBeenCalledOnce();
});

test('a confirmation hands over the answer, and back means no', () => {
  const answers: string[] = [];
  const question = '删除这个菜单？';
  render(
    <VexaConfirmDialog show onClose={() => answers.push('no')} onConfirm={() => answers.push('yes')}>
      {question}
    </VexaConfirmDialog>,
  );
  expect(screen.getByRole('dialog', { name: question })).toBeTruthy();
  fireEvent.click(button('确定'));
  fireEvent.click(button('取消'));
  act(pressBack);
  // Back gives the second 'no', since `onRequestClose` falls back to `onClose`.
  expect(answers).toEqual(['yes', 'no', 'no']);
});

/**
 * Shared, because the callbacks in the tables below are made before any test runs; each case
 * empties it first.
 */
const told: string[] = [];
const notice = '1 至 3 天内到账';

// The button calls `onClose` unless `onButtonClick` takes its place, and an explicit undefined
// removes the default `onClose`. The press beside the box must add nothing in any case.
test.each<[VexaAlertDialogProps, string[]]>([
  [{}, ['close']],
  [{ onButtonClick: () => told.push('button'), okText: '知道了' }, ['button']],
  [{ onClose: undefined }, []],
])('a notice with %o answers its button with %j', (props, expected) => {
  told.length = 0;
  render(
    <VexaAlertDialog show title={() => '退款'} onClose={() => told.push('close')} {...props}>
      {notice}
    </VexaAlertDialog>,
  );
  expect(screen.getByRole('dialog', { name: '退款' }).textContent).toContain(notice);
  fireEvent.click(screen.getByRole('button'));
  fireEvent.click(screen.getByTestId('dialogOverlay'));
  expect(told).toEqual(expected);
});
// VexaDialog2 turns `overlayClickable` on and `dismiss` off, so by default only the press beside
// the box is heard. `onRequestClose` hears back regardless of `dismiss`.
test.each<[VexaDialog2Props, string[]]>([
  [{}, ['close']],
  [{ overlayClickable: false }, []],
  [{ onRequestClose: () => told.push('back') }, ['back', 'close']],
])('a bare box with %o hears %j of a back press and one beside it', (props, expected) => {
  told.length = 0;
  render(<VexaDialog2 show onClose={() => told.push('close')} {...props} />);
  act(pressBack);
  fireEvent.click(screen.getByTestId('dialogOverlay'));
  expect(told).toEqual(expected);
});

test('overlays stand in the order in which they came, each until its own key is removed', () => {
  render(<OverlayHost />);
  let keys: string[] = [];
  act(() => {
    keys = ['甲', '乙'].map((text) => addOverlay(<p>{text}</p>));
  });
  expect(screen.getAllByText(/甲|乙/).map((element) => element.textContent)).toEqual(['甲', '乙']);
  // Removing the same key twice must not take the neighbour away.
  act(() => {
    removeOverlay(keys[0] ?? '');
    removeOverlay(keys[0] ?? '');
  });
  expect(screen.queryByText('甲')).toBeNull();
  expect(screen.getByText('乙')).toBeTruthy();
  act(() => removeOverlay(keys[1] ?? ''));
});
