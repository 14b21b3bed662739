/*
 * Drives the scan pages from both sides, as the user who presses and as the camera that reports
 * codes. The played host keeps the newest props of the camera view in `camera`; `see` calls the
 * `onCodes` among them, and the tests look at `isActive`, `torch` and the callbacks. Pages stand
 * in a real navigator, because going to another page and coming back changes whether codes are
 * read.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { pressBack as pressBackKey } from '#/../web/backKey';
import type { CameraDevice, CameraViewProps, CodeType } from '#/host/KivCamera';
import type { ScannerHandle } from './CodeScanner';
import { MultiCodeScanner } from './MultiCodeScanner';
import ScanPage from './ScanPage';
import ScanPageV2 from './ScanPageV2';

const TAG = 'https://m.selvo.example/tag?id=7';
const device: CameraDevice = { id: 'back', position: 'back', hasTorch: true, maxZoom: 1 };

/** What the application asks of the camera at this moment; nothing while it shows none. */
let camera: CameraViewProps | undefined;
let isPermitted: boolean;
let devices: CameraDevice[];
let open: readonly string[];

const Stack = createNativeStackNavigator<ParamListBase>();
const navigation = createNavigationContainerRef<ParamListBase>();

async function show(page: ReactElement): Promise<void> {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Scanner">{() => page}</Stack.Screen>
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the promises for permission and devices settle, so the camera is there before a test goes
  // on.
  await act(async () => {});
}

/** The camera sees codes: what they say, and of which kind they are. */
const see = (codes: Record<string, CodeType>, times = 1) =>
  act(() => {
    const frame = { x: 10, y: 10, width: 50, height: 50 };
    // Keys of an object can't repeat, so 'C' and ' C' are trimmed to let one report carry the same
    // value twice.
    const found = Object.entries(codes).map(([value, type]) => ({ value: value.trim(), type, frame }));
    // All reports go out within one `act`, before React draws again. The scanner must therefore
    // stop counting by itself and can't rely on a new render.
    for (let i = 0; i < times; i += 1) {
      const report = { codes: found, width: 200, height: 400 };
      // Reports are sent even if `isActive` is false, so the scanner has to ignore those that come
      // late.
      camera?.onCodes({ nativeEvent: report } as unknown as Parameters<CameraViewProps['onCodes']>[0]);
    }
  });

const pressBack = () => act(pressBackKey);

beforeEach(() => {
  camera = undefined;
  isPermitted = true;
  devices = [device];
  // Reads `isPermitted` at each call, so a test can change the answer halfway; `getDevices` does
  // the same with `devices`.
  const permission = async () => ({ code: isPermitted ? 0 : 1 });
  const app = freshApp({
    host: {
      KivCameraModule: {
        getDevices: async () => devices,
        openView: () => ({
          update: (props: CameraViewProps) => {
            camera = props;
          },
          close: () => {
            camera = undefined;
          },
        }),
      },
      KivNativeUtil: { requestPermission: permission, checkPermission: async () => isPermitted, openAppSetting() {} },
    },
  });
  // Starts with two routes: a length of 2 means that the scanner is still open, and a lone
  // 'HomeView' that it was left.
  open = playRouter('HomeView', 'Scanner');
  // Vitest runs a function returned here after each test, so an error the application noted fails
  // a test whose own checks passed.
  return () => expect(app.errors).toEqual([]);
});

// The code must be seen once more than `maxRetryTime` says: left out, it is 15 and so 16 times; 0
// takes the code at first sight.
it.each([
  [undefined, 16],
  [3, 4],
  [0, 1],
])(
  'takes a steady code (maxRetryTime %s) when it is seen for the %ith time, and then no other',
  async (maxRetryTime, times) => {
    const scanCallback = vi.fn();
    await show(<MultiCodeScanner scanCallback={scanCallback} maxRetryTime={maxRetryTime} />);
    see({ 690: 'ean-13' }, times - 1);
    expect(scanCallback).not.toHaveBeenCalled();
    // The first of these 40 completes the count, and the others must not lead to a second call.
    see({ 690: 'ean-13' }, 40);
    expect(scanCallback.mock.calls).toEqual([[{ isManualInput: false, codeType: 'ean-13', codeValue: '690' }]]);
    expect(camera?.isActive).toBe(false);
  },
);

test('of several codes the user picks one; equal ones are one', async () => {
  const scanCallback = vi.fn();
  const handle: { current: ScannerHandle | null } = { current: null };
  await show(<MultiCodeScanner ref={handle} scanCallback={scanCallback} />);
  // Several different codes bring up the choice at the first report, with no need to be seen
  // repeatedly.
  see({ A: 'qr', B: 'ean-8' });
  await press('取消');
  expect(camera?.isActive).toBe(true);
  see({ A: 'qr', B: 'ean-8' });
  pressBack();
  // The back key closed the choice alone: the camera reads on and both routes are still there.
  expect([camera?.isActive, screen.queryByText('取消'), open.length]).toEqual([true, null, 2]);

  see({ A: 'qr', B: 'ean-8' });
  await press(screen.getByRole('button', { name: 'B' }));
  expect(scanCallback).toHaveBeenLastCalledWith({ isManualInput: false, codeType: 'ean-8', codeValue: 'B' });
  // Picking a code ends the scanning until the owner resumes it.
  act(() => handle.current?.resumeScan());
  // Two entries but one value, so there is nothing to choose: C is taken at once, with the type of
  // the first entry.
  see({ C: 'qr', ' C': 'aztec' });
  expect(scanCallback).toHaveBeenLastCalledWith({ isManualInput: false, codeType: 'qr', codeValue: 'C' });
  // With no choice open, the same key leaves the page.
  pressBack();
  expect(open).toEqual(['HomeView']);
});

test('a code to be confirmed comes as typed', async () => {
  const scanCallback = vi.fn();
  await show(<MultiCodeScanner needRecheckSingleResult maxRetryTime={0} scanCallback={scanCallback} />);
  see({ SN1: 'code-128' });
  const field = screen.getByRole('textbox') as HTMLInputElement;
  // The code waits in the field for a confirmation, and the callback hasn't been called.
  expect([field.value, scanCallback.mock.calls.length]).toEqual(['SN1', 0]);
  await press(screen.getByLabelText('关闭'));
  expect(camera?.isActive).toBe(true);
  see({ SN1: 'code-128' });
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'SN12' } });
  await press('确定');
  // The changed text counts as typed, so it carries no code type.
  expect(scanCallback.mock.calls).toEqual([[{ isManualInput: true, codeType: null, codeValue: 'SN12' }]]);
});

test('nothing is read behind another page, nor in the background; a choice is over then', async () => {
  const scanCallback = vi.fn();
  await show(<MultiCodeScanner maxRetryTime={0} scanCallback={scanCallback} />);
  see({ A: 'qr', B: 'qr' });
  act(() => navigation.navigate('Other'));
  see({ A: 'qr' });
  // Leaving closed the open choice, and the code seen behind the other page was not told.
  expect([scanCallback.mock.calls.length, screen.queryByText('取消')]).toEqual([0, null]);
  act(() => navigation.goBack());

  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(camera?.isActive).toBe(false);
  // Restored before the second event, so the scanner finds the document visible again when it
  // hears of the change.
  visibility.mockRestore();
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  see({ A: 'qr' });
  expect(scanCallback).toHaveBeenCalledTimes(1);
  // What the code led to is still going on.
  act(() => navigation.navigate('Other'));
  act(() => navigation.goBack());
  // A code was taken before leaving, so coming back alone doesn't start the camera again.
  expect(camera?.isActive).toBe(false);
});

test('a camera that is refused is there as soon as the settings permit it', async () => {
  isPermitted = false;
  devices = [];
  await show(<MultiCodeScanner />);
  expect(screen.getByText('请允许使用相机后扫描')).toBeTruthy();
  isPermitted = true;
  // Nothing is pressed here: the scanner has to notice the new permission by itself and then finds
  // no device.
  await screen.findByText('未找到后置相机，请检查设备', undefined, { timeout: 3000 });
  // The wanted camera stands last, so taking the first of the list would fail, and so would taking
  // the first at the back, which has no torch.
  devices = [{ ...device, id: 'front', position: 'front' }, { ...device, id: 'wide', hasTorch: false }, device];
  await vi.waitFor(() => expect(camera?.deviceId).toBe('back'), { timeout: 3000 });
});

// When asked, the price tag's text is cut down to its id, 7; otherwise the whole text comes with
// the type that the camera told.
it.each([
  [true, 'priceTag', '7'],
  [false, 'qr', TAG],
])(
  'the page tells price tags apart when asked to (%s), and reads on after a while',
  async (isAsked, codeType, data) => {
    const scanCallback = vi.fn();
    const page = { returnV1ScanResult: isAsked, scanOnce: false, scanInterval: 50, maxRetryTime: 0 };
    await show(<ScanPageV2 {...page} scanCallback={scanCallback} />);
    // Three reports in a row give one result, as the pause of 50 ms has begun with the first.
    see({ [TAG]: 'qr' }, 3);
    expect(scanCallback.mock.calls).toEqual([[{ isManualInput: false, codeType, data }]]);
    await vi.waitFor(() => expect(camera?.isActive).toBe(true));
  },
);

test('an owner who takes the way back may go on scanning', async () => {
  const backCallback = vi.fn((scanner: ScannerHandle | null) => scanner?.resumeScan());
  // The callback gets the scanner's handle and decides what happens; the page doesn't close by
  // itself.
  await show(<ScanPageV2 backCallback={backCallback} />);
  await press(screen.getByRole('button', { name: '返回' }));
  expect([backCallback.mock.calls.length, open.length, camera?.isActive]).toEqual([1, 2, true]);
});

test('the plain page takes one code, turns the torch off, and knows typed codes of samples', async () => {
  const scanCallback = vi.fn();
  await show(<ScanPage barCodeTypes="code128" scanCallback={scanCallback} />);
  // The page takes a single name without a hyphen and asks the camera for a list in the camera's
  // own spelling.
  expect(camera?.codeTypes).toEqual(['code-128']);
  await press(screen.getByRole('switch', { name: '手电筒' }));
  expect(camera?.torch).toBe('on');
  see({ [TAG]: 'code-128' });
  // Ignored, because the page has already taken its one code.
  see({ SA1: 'code-128' });
  expect(camera?.torch).toBe('off');

  await press('手动输入');
  // Enter on an empty field must not give a result; none shows in the list below.
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'SA1' } });
  await press('确定');
  // After the typed code the page reads again. The same text is of class SA when typed, but
  // 'other' when the camera reads it.
  see({ SA1: 'code-128' });
  expect(scanCallback.mock.calls.flat()).toEqual([
    { isManualInput: false, codeType: 'priceTag', data: '7' },
    { isManualInput: true, codeType: 'SA', data: 'SA1' },
    { isManualInput: false, codeType: 'other', data: 'SA1' },
  ]);
});
