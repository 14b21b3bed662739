import { useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { KivCalendar, type KivCalendarProps } from '#/components/calendar/KivCalendar';
import { PageOverlay } from '#/components/page/PageOverlay';
import { SlideIn } from '#/components/sheet/SlideIn';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Fade } from '#/kit/Fade';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { VexaThemeText } from '#/kit/VexaThemeText';
import { VexaTouchableWithoutFeedback } from '#/kit/VexaTouchableWithoutFeedback';
import { today, yearBeforeToday } from '#/shell/days';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

type Day = string | null | undefined;

/** Days are "YYYY-MM-DD". What `KivCalendar` takes besides replaces the defaults here. */
interface CalendarProps extends KivCalendarProps {
  visible: boolean;
  /** The range that is chosen already; read when the calendar opens. */
  start?: Day;
  end?: Day;
  /** The earliest day on offer; a year ago by default. */
  timeMin?: string;
  /** A press beside the calendar. */
  onMask?: () => void;
  /** The cancel button, and the system's back. */
  onCancel?: () => void;
  /** First and last day in order, or none when nothing was chosen. Who takes them closes the calendar. */
  onConfirm?: (start: string | null, end: string | null) => void;
}

/** Chooses a range of days from a sheet at the foot of the page. */
export function Calendar({ visible, ...sheet }: CalendarProps) {
  if (!visible) return null;
  return (
    <PageOverlay>
      <Sheet {...sheet} />
    </PageOverlay>
  );
}

function Sheet({ start, end, timeMin, onMask, onCancel, onConfirm, ...calendar }: Omit<CalendarProps, 'visible'>) {
  const s = useStyles();
  const layer = useRef<View>(null);
  const { bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const [chosen, setChosen] = useState<readonly [start: Day, end: Day]>([start, end]);
  const [opened] = useState(() => {
    const year = new Date().getFullYear();
    return {
      yearArray: [year - 1, year, year + 1],
      minDate: timeMin ?? yearBeforeToday(),
      maxDate: today(),
      rangeSelected: start && end ? [start, end] : [],
      current: end ?? undefined,
    };
  });
  useFocusTrap(layer);
  useBackKey(() => {
    onCancel?.();
    return true;
  });
  const confirm = () => {
    const [first = null, last = first] = chosen.filter((day) => typeof day === 'string').sort();
    onConfirm?.(first, last);
  };
  return (
    <View ref={layer} role="dialog" aria-modal aria-label={t('chooseDates')} tabIndex={-1} style={s.layer}>
      <Fade style={s.whole}>
        <Pressable tabIndex={-1} aria-hidden testID="calendarMask" style={s.mask} onPress={() => onMask?.()} />
      </Fade>
      <SlideIn style={[s.sheet, { paddingBottom: bottomBarHeight }]}>
        <View style={s.formWidth}>
          <View style={s.head}>
            <VexaTouchableWithoutFeedback role="button" style={s.button} onPress={() => onCancel?.()}>
              <VexaThemeText style={s.fontSubtitle16}>{t('cancel')}</VexaThemeText>
            </VexaTouchableWithoutFeedback>
            <VexaTouchableWithoutFeedback role="button" style={s.button} onPress={confirm}>
              <VexaThemeText style={[s.fontRed16, s.fontMedium]}>{t('confirmation')}</VexaThemeText>
            </VexaTouchableWithoutFeedback>
          </View>
          <KivCalendar type="range" {...opened} {...calendar} onDayPress={(...days) => setChosen([days[0], days[1]])} />
        </View>
      </SlideIn>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, justifyContent: 'flex-end', outlineWidth: 0 },
  whole: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  mask: { flex: 1, backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  head: { height: 48, flexDirection: 'row', justifyContent: 'space-between' },
  button: { height: 48, paddingHorizontal: 16, justifyContent: 'center' },
}));
