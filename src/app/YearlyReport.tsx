/*
 * Shows a card over the home that leads to the yearly report, until it has been closed or opened
 * once. Two conditions must meet: storage holds no mark that it was seen, and a carousel among the
 * page components links to the report. Opening goes through close, so each way out leaves the
 * mark.
 */
import ChartColumn from 'lucide-react-native/icons/chart-no-axes-column';
import X from 'lucide-react-native/icons/x';
import { useEffect, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import type { PageComponent } from '#/features/assistant/pageAssistantModel';
import { t } from '#/i18n/i18n';
import { wait } from '#/shell/clock';
import { recall, remember } from '#/shell/storage';
import { useAlone } from '#/shell/useAlone';
import { neighbours } from './neighbours';
import { Overlay } from './Overlay';

/**
 * Despite its name, a stored value means that the card was already seen.
 */
const SEEN_KEY = 'isFirstShowYearlyReport';
const CAROUSEL = '1000';

interface CarouselData {
  elements?: Array<{ linkUrl?: string }>;
}

/**
 * With elements [{"linkUrl":"a"}], the uuid "a" gives true and "b" false. The link must equal the
 * uuid in full.
 */
function linksTo({ type, dataConfig }: PageComponent, uuid: string): boolean {
  if (type !== CAROUSEL || !dataConfig) return false;
  try {
    const { elements = [] } = JSON.parse(dataConfig) as CarouselData;
    return elements.some((element) => element.linkUrl === uuid);
  } catch {
    // Configuration that can't be parsed, or has another shape, counts as no link, so one bad
    // component doesn't break the home.
    return false;
  }
}

/** Points once to the yearly report, while the home's banners offer it. */
export function YearlyReport() {
  const s = useStyles();
  const c = useColors();
  // False until storage has answered, so the card doesn't flash up for someone who has seen it.
  const [isNew, setNew] = useState(false);
  const isOffered = neighbours.usePageComponents().some((part) => linksTo(part, neighbours.yearlyReportUuid));
  const alone = useAlone();

  useEffect(() => {
    recall(SEEN_KEY).then((seen) => setNew(!seen));
  }, []);

  // Without an offer nothing is marked as seen, so the card can still appear when the banners
  // bring the link later.
  if (!isNew || !isOffered) return null;

  const close = () => {
    // Hides the card at once, without waiting for the write.
    setNew(false);
    void remember(SEEN_KEY, '1');
  };
  const open = () =>
    alone(() => {
      // Comes before the report opens, so the card is gone on return. The wait keeps the action
      // running a little longer after that.
      close();
      neighbours.openYearlyReport();
      return wait(500);
    });
  return (
    <Overlay
      overlayClickable
      onClose={close}
      renderContent={() => (
        <>
          <Pressable role="button" style={s.card} onPress={() => void open()}>
            <Picture source={ChartColumn} size={96} color={c.onAction} />
            <Text style={s.title}>{t('yearlyReport')}</Text>
          </Pressable>
          <Pressable role="button" aria-label={t('close')} style={s.close} onPress={close}>
            <Picture source={X} size={28} color={c.onAction} />
          </Pressable>
        </>
      )}
    />
  );
}

const useStyles = makeStyles((c) => ({
  card: {
    width: 327,
    height: 436,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: c.ink,
  },
  title: { color: c.onAction, fontSize: 28, lineHeight: 36, fontWeight: '600' },
  close: { width: 44, height: 45, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
}));
