/*
 * Shows a PDF with zoom buttons and a percentage below it. The outer component picks the document
 * and answers a missing address or a wrong type with a notice; the inner one runs the viewer. Zoom
 * flows both ways: buttons send a factor to the viewer, and the viewer reports the scale that
 * fingers have set.
 */
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { KivLog } from '#/shell/log';
import { PdfNotice } from './PdfNotice';
import { usePdfViewer } from './pdfViewer';
import type { PdfError } from './viewerProps';

interface Document {
  type?: string;
  url?: string;
}

interface Props extends Document {
  title?: string;
  extras?: Document;
}

/**
 * Seven presses lead from 1 to the top: 1.2, 1.44, 1.73, 2.07, 2.49, 2.99, then 3 by the limit.
 */
const STEP = 1.2;
const [SMALLEST, LARGEST] = [1, 3];
/** Fingers report more often than the percentage can be read, in ms. */
const REPORT = 100;

/** A PDF document that a mini-app asked for. */
export default function PdfPreviewPage({ title, extras, ...own }: Props) {
  const s = useStyles();
  // Type and address are taken as a pair, never mixed from both sources. If neither pair is
  // complete, the own values remain and lead to a notice: an address without a type counts as
  // unsupported.
  const { type, url } = own.type && own.url ? own : extras?.type && extras.url ? extras : own;
  return (
    <PageContainer title={title} style={s.bgColorGray}>
      {!url ? (
        <PdfNotice text={t('noPdfFilePath')} />
      ) : type !== 'pdf' ? (
        <PdfNotice text={t('unsupportedFileType', { type: type ?? '' })} />
      ) : (
        <ZoomedPdf url={url} />
      )}
    </PageContainer>
  );
}

function ZoomedPdf({ url }: { url: string }) {
  const s = useStyles();
  const Viewer = usePdfViewer();
  // What the percentage shows and the buttons multiply. It follows buttons and fingers alike,
  // while zoom changes by buttons only.
  const [shown, setShown] = useState(1);
  // An object, so that asking for the same factor again is still a change. After a press to 1.2
  // and fingers back to 1, the next press asks for 1.2 once more, and React would skip an equal
  // number.
  const [zoom, setZoom] = useState({ factor: 1 });
  const [error, setError] = useState<string>();
  const report = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Kept while the address is the same, as every change of the percentage renders this component
  // again.
  const source = useMemo(() => ({ uri: url, cache: false, expiration: 0 }), [url]);

  // A pending report must not set state after the screen has gone.
  useEffect(() => () => clearTimeout(report.current), []);

  const zoomTo = (factor: number) => {
    // A report still waiting holds an older scale and would overwrite the percentage of this
    // press.
    clearTimeout(report.current);
    report.current = undefined;
    setShown(factor);
    setZoom({ factor });
  };
  const onScaleChanged = (factor: number) => {
    report.current ??= setTimeout(() => {
      // Frees the slot; with the old timer left in it, no later report would start another.
      report.current = undefined;
      setShown(factor);
    }, REPORT);
  };
  const onError = ({ message, cause }: PdfError) => {
    KivLog.e('PDF加载失败', cause);
    // An empty message gets the general text too, since an empty error would show no notice.
    setError(message || t('loadPdfFailed'));
  };

  // A null viewer also leaves out the buttons, which would have nothing to zoom.
  if (Viewer === null) return <PdfNotice text={t('pdfViewerMissing')} />;
  // The strip that centres the bar spans the full width. Its box-none setting lets touches beside
  // the bar through to the document.
  return (
    <View style={s.flex1}>
      {Viewer && (
        <Viewer
          source={source}
          zoom={zoom}
          minScale={SMALLEST}
          maxScale={LARGEST}
          onScaleChanged={onScaleChanged}
          onError={onError}
        />
      )}
      <View pointerEvents="box-none" style={s.place}>
        <View style={s.bar}>
          <ZoomButton icon={Minus} label={t('zoomOut')} onPress={() => zoomTo(Math.max(shown / STEP, SMALLEST))} />
          <Text aria-live="polite" style={s.percentage}>{`${Math.round(shown * 100)}%`}</Text>
          <ZoomButton icon={Plus} label={t('zoomIn')} onPress={() => zoomTo(Math.min(shown * STEP, LARGEST))} />
        </View>
      </View>
      {error && <PdfNotice isOver text={error} />}
    </View>
  );
}

function ZoomButton({ icon, label, onPress }: { icon: typeof Plus; label: string; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <VexaTouchable role="button" aria-label={label} style={s.button} onPress={onPress}>
      <Picture source={icon} size={20} color={colors.text} />
    </VexaTouchable>
  );
}

/**
 * The fixed width of the percentage keeps both buttons in place while the number changes.
 */
const useStyles = makeStyles((c) => ({
  place: { position: 'absolute', left: 0, right: 0, bottom: 16, alignItems: 'center' },
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  percentage: { width: 52, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text },
}));
