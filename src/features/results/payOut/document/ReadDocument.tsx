/*
 * Shows an agreement as a picture or a web page and keeps its button disabled until the reading
 * time is over. Either kind reports through `tell` whether it could be shown: success starts the
 * countdown, failure replaces the page with an error state. Confirming marks one of two agreements
 * as read in the store and goes back to the identity card form.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, ScrollView } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { useCommonStyles } from '#/components/styles';
import { KivHtmlWebView } from '#/components/webView/KivHtmlWebView';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { useTimeLeft } from '#/shell/useTimeLeft';

export interface DocumentProps {
  /** "ducument": the document is the picture at `img`. */
  pageType?: string;
  img?: string;
  /** Where any other document lies. */
  uri?: string;
  /** It is the second agreement. */
  isSecond?: boolean;
}

/** In ms: nobody reads it quicker. */
const READING_TIME = 10_000;

/** An agreement, which can be confirmed once it was there long enough to be read. */
export function ReadDocument({ pageType, img = '', uri, isSecond }: DocumentProps) {
  // Infinity stands for not shown yet: the countdown has no end until the document is there.
  const [{ shownAt = Number.POSITIVE_INFINITY, hasFailed }, setState] = useState<{
    shownAt?: number;
    hasFailed?: boolean;
  }>({});
  // The cap keeps the title at 10S while the end is still infinite. With 4200 ms left it reads 4S;
  // with 900 ms it reads 0S and the button stays disabled.
  const left = Math.min(useTimeLeft(shownAt + READING_TIME), READING_TIME);
  // Replaces the whole state, so a failure also drops an earlier `shownAt`.
  const tell = (isThere: boolean) => setState(isThere ? { shownAt: Date.now() } : { hasFailed: true });

  function confirm(): void {
    if (isSecond) dispatch({ type: 'IdentityAuthentication/setAgreementRead1', isRead1: true });
    else dispatch({ type: 'IdentityAuthentication/setAgreementRead', isRead: true });
    // `fromPage` tells the form that no photo comes with this return.
    Actions.popToWithProps('IdCardInfo', { fromPage: 'document' });
  }
  // Has to stay below the hooks. Reloading empties the state, which mounts the document afresh and
  // starts its load again.
  if (hasFailed) return <ErrorState onReload={() => setState({})} />;
  return (
    <>
      {pageType === 'ducument' ? (
        <PictureDocument uri={img} onOutcome={tell} />
      ) : (
        <KivHtmlWebView source={{ uri }} onOutcome={tell} />
      )}
      <FootButton
        title={left > 0 ? `${t('hasRead')}(${Math.floor(left / 1000)}S)` : t('hasRead')}
        disabled={left > 0}
        onPress={confirm}
      />
    </>
  );
}

interface PictureProps {
  uri: string;
  onOutcome: (isThere: boolean) => void;
}

function PictureDocument({ uri, onOutcome }: PictureProps) {
  const s = useCommonStyles();
  // Undefined until the picture is measured; the image needs it for its height, so it isn't drawn
  // before.
  const [aspectRatio, setAspectRatio] = useState<number>();
  // The parent passes a new function on each render. As an effect event it stays out of the
  // dependencies, and the picture is measured once per `uri`.
  const tell = useEffectEvent(onOutcome);
  useEffect(() => {
    Image.getSize(
      uri,
      (width, height) => {
        setAspectRatio(width / height);
        tell(true);
      },
      () => tell(false),
    );
  }, [uri]);
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.p12}>
      {aspectRatio && <Image source={{ uri }} style={{ width: '100%', aspectRatio }} />}
    </ScrollView>
  );
}
