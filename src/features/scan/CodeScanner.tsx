/*
 * Runs the camera, decides when a report of codes counts and hands the result to scanCallback.
 * Reports go from CameraArea to take, which lets a lone code pass a number of times, then pauses
 * and goes on to takeOne, or to PickMask when several codes differ. Codes read and codes typed
 * both leave through give. The Mask given by the caller draws the controls, and is driven through
 * its ref when a code has to be confirmed first.
 */
import { type ComponentType, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Dimensions, type StyleProp, View, type ViewStyle } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import type { CodeReport, CodeType, DetectedCode } from '#/host/KivCamera';
import { Actions } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { useSystemBack } from '#/shell/useSystemBack';
import { CameraArea } from './CameraArea';
import { arrayUnique, getCurrentRouteName, readableTypes, type ScannerResult } from './codes';
import type { MaskHandle, MaskOptions, MaskProps } from './maskProps';
import { type Choice, PickMask } from './PickMask';
import { placementOf } from './pickPlaces';
import { MULTI_SCAN_MAX_RETRY_TIME } from './scanPage';
import { type ReadingOptions, useReading } from './useReading';
import { FocusLayer, useZoom, ZoomSteps } from './ZoomControls';

export interface ScannerHandle {
  resumeScan: () => void;
  pauseScan: () => void;
}

export interface ScannerProps extends MaskOptions, ReadingOptions {
  /**
   * Gets typed codes as well as read ones; isManualInput tells them apart, and a typed one has a
   * null codeType.
   */
  scanCallback?: (result: ScannerResult) => void;
  /** Runs in place of leaving the page. */
  backCallback?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Read at the first render only. A later change has no effect until the scanner is mounted anew.
   */
  limitCodeTypes?: readonly CodeType[];
  /** Of what surrounds the scan window. */
  mantleColor?: string;
  /** The user confirms each code, or corrects it, before it counts. */
  needRecheckSingleResult?: boolean;
  /** How many times a single code is seen before it counts. */
  maxRetryTime?: number;
  ref?: Ref<ScannerHandle>;
}

interface Member {
  /** What lies over the camera. */
  Mask: ComponentType<MaskProps>;
  canZoom?: boolean;
}

/** Codes are coupons and cards too: the log gets only their length. */
export const withoutCode = (result: { isManualInput?: boolean; codeType?: string | null }, code: string): string =>
  JSON.stringify({ isManualInput: result.isManualInput, codeType: result.codeType, length: code.length });

const writeToConsole = (result: ScannerResult) => console.log('扫码结果', withoutCode(result, result.codeValue));

/** Reads every kind of code; of several in view the user picks one. */
export function CodeScanner({
  Mask,
  canZoom = false,
  scanCallback = writeToConsole,
  backCallback,
  style,
  limitCodeTypes,
  mantleColor = 'rgba(0,0,0,0.5)',
  needRecheckSingleResult = false,
  maxRetryTime = MULTI_SCAN_MAX_RETRY_TIME,
  scanOnce,
  scanInterval,
  ref,
  ...maskOptions
}: ScannerProps & Member) {
  const s = useCommonStyles();
  const reading = useReading({ scanOnce, scanInterval });
  const { isInUse, isReading, mayTake, pauseScan, rest } = reading;
  const [codeTypes] = useState(() => readableTypes(limitCodeTypes));
  // The route the scanner was opened on, kept so that systemBack can tell whether another page now
  // lies on top.
  const [ownRoute] = useState(getCurrentRouteName);
  const [choice, setChoice] = useState<Choice>();
  const [isTorchOn, setTorchOn] = useState(false);
  const zoom = useZoom();
  const mask = useRef<MaskHandle>(null);
  // Starts as the whole screen and is replaced by the view's real size at its first layout. A ref
  // is enough, since it is read only when a choice is placed and needs no new render.
  const size = useRef(Dimensions.get('screen') as { width: number; height: number });
  const rotation = useRef(0);
  /** Reports with one code that were let pass. */
  const passed = useRef(0);

  // Starts the count of passed reports afresh, so a code seen before the pause must again be seen
  // the full number of times. Owner, mask and closeChoice all resume through here and not through
  // reading directly.
  const resumeScan = () => {
    passed.current = 0;
    reading.resumeScan();
  };
  useImperativeHandle(ref, () => ({ resumeScan, pauseScan }));

  // The one way out for a result. Reading is put to rest before the callback runs, so whatever the
  // callback then does to the scanner, such as resuming it, comes last and holds.
  const give = (result: ScannerResult) => {
    KivLog.i('扫码结果：', withoutCode(result, result.codeValue));
    rest();
    scanCallback(result);
  };
  // With a recheck the code isn't given yet: it is put into the mask's dialog, and comes back
  // through manualInputCallback as a typed one, with isManualInput true and no codeType.
  const takeOne = ({ type, value }: DetectedCode) => {
    if (needRecheckSingleResult) {
      mask.current?.initManualInputText(value ?? '');
      mask.current?.openDialog(true);
    } else give({ isManualInput: false, codeType: type, codeValue: value ?? '' });
  };

  const take = ({ codes, width, height }: CodeReport) => {
    // An empty report is dropped first, so it neither asks mayTake nor touches the count.
    if (!codes.length || !mayTake()) return;
    // A lone code may be one of several that the camera hasn't all found yet, so the first reports
    // are let pass. With maxRetryTime 3, reports one to three only raise the count and the fourth
    // is taken. Several codes in one report are taken at once.
    if (codes.length === 1 && passed.current < maxRetryTime) {
      passed.current += 1;
      return;
    }
    passed.current = 0;
    pauseScan();
    // Two labels with the same value count as one code, so the user isn't asked to pick between
    // equals. PickMask also uses the value as its key.
    const [first, ...others] = arrayUnique(codes, 'value');
    if (others.length && first) {
      // Frames are measured in the camera's picture, so its size, the view's size and the rotation
      // at this moment are all needed to place the buttons.
      const placement = placementOf({ width, height }, size.current, rotation.current);
      setChoice({ codes: [first, ...others], placement });
    } else if (first) takeOne(first);
  };

  const closeChoice = () => {
    setChoice(undefined);
    resumeScan();
  };
  const isChoosing = Boolean(choice);
  const forgetChoice = useEffectEvent(closeChoice);
  // When the scanner goes out of use, an open choice is dropped, as its buttons belong to a
  // picture that is gone. The effect event sees the newest closeChoice without being a dependency.
  useEffect(() => {
    if (!isInUse && isChoosing) forgetChoice();
  }, [isInUse, isChoosing]);

  const goBack = () => {
    pauseScan();
    if (backCallback) backCallback();
    else Actions.pop();
  };
  const systemBack = () => {
    // The page may stay mounted under another one; then the press isn't this scanner's, and false
    // is returned without doing anything.
    if (getCurrentRouteName() !== ownRoute) return false;
    // With a choice open, back only closes the choice and reads on; a second press leaves the
    // page.
    if (choice) closeChoice();
    else goBack();
    return true;
  };
  useSystemBack(systemBack);

  return (
    <View
      style={[s.flex1, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        size.current = layout;
      }}
    >
      <CameraArea
        reading={reading}
        codeTypes={codeTypes}
        isTorchOn={isTorchOn}
        onTorchOff={() => setTorchOn(false)}
        onReport={take}
        onRotation={(next) => {
          rotation.current = next;
        }}
        {...(canZoom && zoom.camera)}
      />
      {canZoom && <FocusLayer setFocus={zoom.setFocus} />}
      {/* What the user has typed outlives the choice. */}
      <View style={choice ? { display: 'none' } : s.flex1} pointerEvents="box-none">
        <Mask
          {...maskOptions}
          ref={mask}
          needRecheckSingleResult={needRecheckSingleResult}
          mantleColor={mantleColor}
          isAnimActive={isReading}
          hasTorch={reading.camera.device?.hasTorch ?? false}
          isTorchOn={isTorchOn}
          switchTorch={() => setTorchOn(!isTorchOn)}
          pauseScan={pauseScan}
          resumeScan={resumeScan}
          manualInputCallback={(codeValue) => give({ isManualInput: true, codeType: null, codeValue })}
          backCallback={goBack}
        />
      </View>
      {canZoom && !choice && <ZoomSteps zoom={zoom} maxZoom={reading.camera.device?.maxZoom ?? 1} />}
      {choice && (
        <PickMask
          {...choice}
          mantleColor={mantleColor}
          onPick={(code) => {
            // Reading stays paused here, unlike in closeChoice, because takeOne goes on with the
            // picked code.
            setChoice(undefined);
            takeOne(code);
          }}
          onCancel={closeChoice}
        />
      )}
    </View>
  );
}
