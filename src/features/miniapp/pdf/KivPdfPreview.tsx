/*
 * Shows a PDF by its address with whichever viewer usePdfViewer supplies. A missing viewer or
 * address gives a notice in place of the document; a loading error lies over it.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { PdfNotice } from './PdfNotice';
import { usePdfViewer } from './pdfViewer';

interface Props {
  /** Of the document. */
  url?: string;
  /** For an error that says nothing. */
  loadFailedText?: string;
  noUrlText?: string;
  /** The application has no viewer. */
  unavailableText?: string;
  minScale?: number;
  maxScale?: number;
  enablePaging?: boolean;
  cache?: boolean;
  /**
   * Passed on only while cache is true; otherwise the viewer gets 0.
   */
  cacheExpirationSeconds?: number;
}

/**
 * In seconds: 2,592,000.
 */
const MONTH = 30 * 24 * 60 * 60;

/** A PDF document that fills its container. */
export function KivPdfPreview({
  url,
  loadFailedText = t('loadPdfFailed'),
  noUrlText = t('noPdfFilePath'),
  unavailableText = t('pdfViewerMissing'),
  minScale = 1,
  maxScale = 5,
  enablePaging = false,
  cache = true,
  cacheExpirationSeconds = MONTH,
}: Props) {
  const s = useCommonStyles();
  const Viewer = usePdfViewer();
  const [error, setError] = useState<string>();
  // Keeps one object across renders, so a render caused by an error does not hand the viewer a new
  // source.
  const source = useMemo(
    () => ({ uri: url ?? '', cache, expiration: cache ? cacheExpirationSeconds : 0 }),
    [url, cache, cacheExpirationSeconds],
  );
  // Only null means that there is no viewer. An undefined one passes and leaves the container
  // empty.
  if (Viewer === null) return <PdfNotice text={unavailableText} />;
  if (!url) return <PdfNotice text={noUrlText} />;
  return (
    <View style={s.flex1}>
      {Viewer && (
        <Viewer
          source={source}
          minScale={minScale}
          maxScale={maxScale}
          enablePaging={enablePaging}
          onError={({ message }) => setError(message || loadFailedText)}
        />
      )}
      {error && <PdfNotice isOver text={error} />}
    </View>
  );
}
