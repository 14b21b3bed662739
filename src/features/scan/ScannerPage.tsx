import { type ComponentType, useRef } from 'react';
import { StatusBar, View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { Actions } from '#/shell/Actions';
import { type ScannerHandle, type ScannerProps, withoutCode } from './CodeScanner';
import { type ScannerResult, transformToV1CodeResult } from './codes';
import type { ScanResult } from './scanPage';

export interface ScannerPageProps extends Omit<ScannerProps, 'scanCallback' | 'backCallback' | 'ref'> {
  scanCallback?: (result: ScanResult) => void;
  /** Runs in place of leaving the page; the scanner can go on. */
  backCallback?: (scanner: ScannerHandle | null) => void;
  /** Tells price tags and goods apart, in place of the kinds of codes. */
  returnV1ScanResult?: boolean;
  disablePriceTagParse?: boolean;
}

interface Kind {
  name: string;
  Scanner: ComponentType<ScannerProps>;
}

/** A page that is a scanner. What a code leads to, and when the page goes, is its opener's business. */
export function ScannerPage({
  name,
  Scanner,
  scanCallback = (result) => console.log(`${name}扫码结果回调`, withoutCode(result, result.data)),
  backCallback,
  returnV1ScanResult,
  disablePriceTagParse,
  ...scanner
}: ScannerPageProps & Kind) {
  const s = useCommonStyles();
  const handle = useRef<ScannerHandle>(null);
  const give = ({ isManualInput, codeType, codeValue }: ScannerResult) => {
    const result = returnV1ScanResult
      ? transformToV1CodeResult(codeValue, disablePriceTagParse)
      : { codeType, data: codeValue };
    scanCallback({ isManualInput, ...result });
  };
  const goBack = () => {
    console.log('触发返回');
    handle.current?.pauseScan();
    if (backCallback) backCallback(handle.current);
    else Actions.pop();
  };
  return (
    <View style={s.flex1}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <Scanner {...scanner} ref={handle} scanCallback={give} backCallback={goBack} />
    </View>
  );
}
