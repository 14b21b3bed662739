import { useRef, useState } from 'react';
import { t } from '#/i18n/i18n';
import { makeStyles } from '../styles';
import { PopupFrame } from './PopupFrame';
import { SheetPanel } from './Sheet';
import { Wheels, type WheelsHandle } from './Wheels';
import { type ColumnsOf, restingRows } from './wheelRows';

interface ContentProps {
  title: string;
  cancel?: string;
  confirm?: string;
  /** The key of the row on which each column begins; the first row where there is none of that key. */
  chosen: readonly string[];
  columns: ColumnsOf;
  /** Another row has come to rest, as when the cities of its province are needed. */
  onTurn?: (chosen: readonly string[]) => void;
  /** Gets the keys of the rows in the band. */
  onConfirm: (chosen: readonly string[]) => void;
  /** The button at the left was pressed, which means more than to leave. */
  onCancel?: () => void;
  onClose: () => void;
}

/**
 * A panel in which rows are turned into a band to choose them, in columns side by side. Place it from the start and
 * switch `visible` later. It closes with every way out, and begins anew with each opening.
 */
export function WheelPanel({ visible, ...content }: ContentProps & { visible: boolean }) {
  return (
    <SheetPanel visible={visible} title={content.title} onClose={content.onClose}>
      <WheelContent {...content} />
    </SheetPanel>
  );
}

function WheelContent(props: ContentProps) {
  const { title, cancel = t('cancel'), confirm = t('confirm'), columns, onTurn, onConfirm, onCancel, onClose } = props;
  const s = useStyles();
  const [chosen, setChosen] = useState(props.chosen);
  const wheels = useRef<WheelsHandle>(null);
  /** It stood there when the finger came down; the press counts a moment later. */
  const pressed = useRef<readonly string[]>(undefined);

  function rest(next: readonly string[]): void {
    setChosen(next);
    onTurn?.(next);
  }
  function take(): void {
    const taken = pressed.current ?? wheels.current?.inBand() ?? [];
    pressed.current = undefined;
    // There is nothing to choose, or the cities of a province that was just turned to are still on their way.
    if (taken.includes('')) {
      if (!taken[0]) onClose();
      else if (String(taken) !== String(restingRows(columns, chosen))) rest(taken);
      return;
    }
    onConfirm(taken);
    onClose();
  }
  return (
    <PopupFrame
      isNarrow
      title={title}
      cancel={cancel}
      confirm={confirm}
      isNeedTimeOut={false}
      bodyStyle={s.body}
      onHide={() => {
        onCancel?.();
        onClose();
      }}
      onPressIn={() => {
        pressed.current = wheels.current?.inBand();
      }}
      onConfirm={take}
    >
      <Wheels ref={wheels} chosen={chosen} columns={columns} onRest={rest} />
    </PopupFrame>
  );
}

const useStyles = makeStyles((c) => ({
  body: { marginTop: 8, backgroundColor: c.card },
}));
