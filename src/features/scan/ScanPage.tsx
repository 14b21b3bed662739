/*
 * A whole page that reads single codes and works out what kind each one is. Camera reports go
 * through take, typed codes through takeTyped, and both end in scanCallback with the same shape of
 * result. Opening the dialog pauses reading and closing it resumes. PageFrame picks the page
 * container for the screen's size and is the only part that differs between the two layouts.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { type ReactNode, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { PageContainerLandscape } from '#/components/page/PageContainerLandscape';
import type { CodeReport } from '#/host/KivCamera';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { useSystemBack } from '#/shell/useSystemBack';
import { CameraArea } from './CameraArea';
import { classOfTyped, getCurrentRouteName, readableTypes, transformToV1CodeResult } from './codes';
import { ManualInput } from './ManualInput';
import type { MaskOptions } from './maskProps';
import { ScanControls, Tip } from './ScanControls';
import { ScanWindow } from './ScanWindow';
import type { ScanResult } from './scanPage';
import { useScanPageStyles } from './scanPageStyles';
import { type ReadingOptions, useReading } from './useReading';

interface Props extends MaskOptions, ReadingOptions {
  scanCallback?: (result: ScanResult) => void;
  backCallback?: () => void;
  hideNavigationBar?: boolean;
  mantleColor?: string;
  tipElement?: ReactNode;
  /** By the names that cameras have for them, as "code128"; empty means all. */
  barCodeTypes?: string | readonly string[];
  notAuthorizedTextStyles?: StyleProp<TextStyle>;
  dialogContentBoxStyle?: StyleProp<ViewStyle>;
  dialogContentElement?: ReactNode;
  /**
   * When false, the callback gets the text as it was read, with a null codeType. Typed codes are
   * classed all the same.
   */
  parseEnable?: boolean;
  disablePriceTagParse?: boolean;
}

/**
 * Makes spellings comparable by dropping case and signs: "Code-128" and "code_128" both become
 * "code128".
 */
const plain = (name: string) => name.toLowerCase().replace(/[^a-z\d]/g, '');

/**
 * Accepts one name or a list. Names that match nothing are ignored, and if none match, all
 * readable types are returned: ["code128", "foo"] gives one type, while ["foo"] or an empty list
 * gives all.
 */
function typesNamed(names: string | readonly string[]) {
  const wanted = [names].flat().map(plain);
  const types = readableTypes();
  const named = types.filter((type) => wanted.includes(plain(type)));
  return named.length ? named : types;
}

/** Reads one code at a time, and tells price tags and goods apart. */
export default function ScanPage({
  scanCallback,
  backCallback,
  mantleColor = 'rgba(0,0,0,0.5)',
  tipElement,
  barCodeTypes = [],
  notAuthorizedTextStyles,
  dialogContentBoxStyle,
  dialogContentElement,
  parseEnable = true,
  disablePriceTagParse,
  scanOnce,
  scanInterval,
  ...options
}: Props) {
  const s = useScanPageStyles();
  const reading = useReading({ scanOnce, scanInterval });
  // Worked out once, at the first render; a later change of barCodeTypes isn't picked up.
  const [codeTypes] = useState(() => typesNamed(barCodeTypes));
  const [ownRoute] = useState(getCurrentRouteName);
  const [isTorchOn, setTorchOn] = useState(false);
  const [isTyping, setTyping] = useState(false);
  const [text, setText] = useState('');

  // Only the first code of a report is looked at. An empty report ends before mayTake is asked.
  const take = ({ codes: [code] }: CodeReport) => {
    if (!code || !reading.mayTake()) return;
    // Reading rests and the torch goes off before the callback, which may well leave the page or
    // resume the scan.
    reading.rest();
    setTorchOn(false);
    const data = code.value ?? '';
    const result = parseEnable ? transformToV1CodeResult(data, disablePriceTagParse) : { codeType: null, data };
    scanCallback?.({ isManualInput: false, ...result });
  };
  // Serves cancelling and confirming alike. The text is cleared so that the next opening starts
  // empty, and reading, paused when the dialog opened, goes on.
  const closeDialog = () => {
    setTyping(false);
    setText('');
    reading.resumeScan();
  };
  const takeTyped = (data: string) => {
    // The dialog closes first, so the callback finds reading already resumed and can still pause
    // or leave.
    closeDialog();
    scanCallback?.({ isManualInput: true, codeType: classOfTyped(data), data });
  };

  const goBack = () => (backCallback ? backCallback() : Actions.pop());
  const systemBack = () => {
    // While another page is on top, the press is left to that page.
    if (getCurrentRouteName() !== ownRoute) return false;
    goBack();
    return true;
  };
  useSystemBack(systemBack);

  return (
    <PageFrame {...options} mantleColor={mantleColor} goBack={goBack}>
      <CameraArea
        reading={reading}
        codeTypes={codeTypes}
        isTorchOn={isTorchOn}
        onTorchOff={() => setTorchOn(false)}
        onReport={take}
        textStyle={notAuthorizedTextStyles}
      />
      <ScanWindow
        mantleColor={mantleColor}
        isReading={reading.isReading}
        top={<View style={[s.titleBoxHeight, s.atFoot]}>{tipElement ?? <Tip {...options} />}</View>}
      >
        <ScanControls
          {...options}
          hasTorch={reading.camera.device?.hasTorch ?? false}
          isTorchOn={isTorchOn}
          switchTorch={() => setTorchOn(!isTorchOn)}
          openDialog={() => {
            // Without the pause, a code in view could be taken while the user is typing.
            reading.pauseScan();
            setTyping(true);
          }}
        />
      </ScanWindow>
      <ManualInput
        {...options}
        isOpen={isTyping}
        text={text}
        onChange={setText}
        onClose={closeDialog}
        onConfirm={takeTyped}
        boxStyle={dialogContentBoxStyle}
        content={dialogContentElement}
      />
    </PageFrame>
  );
}

interface FrameProps extends MaskOptions {
  hideNavigationBar?: boolean;
  mantleColor: string;
  goBack: () => void;
  children: ReactNode;
}

function PageFrame({ hideNavigationBar, mantleColor, goBack, children, ...options }: FrameProps) {
  const { headerText, headerRightBtnText, btnCallback, otherPageContainerAttribute } = options;
  // Shared by both containers. The owner's otherPageContainerAttribute is spread after it in each,
  // so the owner can override any of these.
  const frame = {
    hideNavigationBar,
    leftIcon: ChevronLeft,
    leftFunc: goBack,
    title: headerText,
    immerse: true,
    immerseBackgroundColor: mantleColor,
    hasBottomTabBar: true,
  };
  const titleStyle = { fontSize: 16, color: '#FFFFFF' };
  const button = headerRightBtnText && (
    <BarButton label={headerRightBtnText} color="#FFFFFF" onPress={() => btnCallback?.()} />
  );
  // Large screens show the right-hand button only if there is a btnCallback. The other container
  // shows it for its label alone, and pressing it without a callback does nothing.
  if (Global.isPadOrLargeScreenClient) {
    return (
      <PageContainerLandscape
        {...frame}
        titleStyle={{ color: '#FFFFFF' }}
        rightCon={btnCallback && button}
        {...otherPageContainerAttribute}
      >
        {children}
      </PageContainerLandscape>
    );
  }
  return (
    <PageContainer
      {...frame}
      titlePosition="middle"
      titleStyle={titleStyle}
      rightCon={button}
      {...otherPageContainerAttribute}
    >
      {children}
    </PageContainer>
  );
}
