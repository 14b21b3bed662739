/*
 * Puts together the standard mask: head, window, controls and dialog. useManualInput supplies both
 * the dialog's state and openDialog, which ScanControls calls.
 */
import { ManualInput } from './ManualInput';
import type { MaskProps } from './maskProps';
import { ScanControls } from './ScanControls';
import { ScanHead } from './ScanHead';
import { ScanWindow } from './ScanWindow';
import { useManualInput } from './useManualInput';

/** Over the camera: the window, a tip, typing and the torch. */
export function ScanMask(props: MaskProps) {
  const { mantleColor, isAnimActive, otherPageContainerAttribute } = props;
  const { dialog, openDialog } = useManualInput(props);
  // The dialog's fields come after props and so win over them.
  return (
    <>
      <ScanWindow isTall isReading={isAnimActive} mantleColor={mantleColor} top={<ScanHead {...props} />}>
        <ScanControls {...props} openDialog={openDialog} />
      </ScanWindow>
      {otherPageContainerAttribute?.footerCon?.()}
      <ManualInput {...props} {...dialog} />
    </>
  );
}
