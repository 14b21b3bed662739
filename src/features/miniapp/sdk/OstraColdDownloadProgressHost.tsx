/*
 * Hands the caller a setter for the progress once the dialog is mounted, and draws what it reports
 * in one of two dialogs. Both share the same bar and the same button, which confirms and hides.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { makeStyles } from '#/components/styles';
import { VexaText } from '#/kit/VexaText';
import { ProgressBar } from './ProgressBar';
import type { OstraDialogOptions } from './updateEngine';

interface Props {
  options: OstraDialogOptions;
  /** Drawn for phones, in place of the large dialog's own parts. */
  customLayout: boolean;
  hide: () => void;
}

/**
 * Keeps the bar's width valid: 130 gives 100, -5 gives 0, and text gives 0. The `|| 0` catches
 * NaN, which `Math.max` would pass on.
 */
const percent = (value: unknown) => (typeof value === 'number' ? Math.min(Math.max(value || 0, 0), 100) : 0);

/** Shows how far a new version of the application has come, and lets the rest come behind the application. */
export function OstraColdDownloadProgressHost({ options, customLayout, hide }: Props) {
  const s = useStyles();
  const [progress, setProgress] = useState(0);
  // Reads the options of the latest render without making them a dependency, so the caller gets
  // its setter on mounting and not again with each new options object.
  const tellMounted = useEffectEvent(() => options.onProgressMount?.((value) => setProgress(percent(value))));
  useEffect(() => tellMounted(), []);
  const { title, confirmText } = options;
  // Only closes the dialog; nothing here stops the download.
  const goOnBehind = () => {
    options.onConfirm?.();
    hide();
  };
  const bar = <ProgressBar progress={progress} />;
  if (!customLayout) {
    return (
      <KivDialog2
        show
        titleText={title}
        contentElement={<View style={s.flex1}>{bar}</View>}
        onlyConfirm
        confirmText={confirmText}
        onConfirm={goOnBehind}
      />
    );
  }
  const content = () => (
    <View style={s.content}>
      <VexaText role="heading" style={[s.fontTitle22, s.fontMedium, s.textCenter]}>
        {title}
      </VexaText>
      <View style={s.mv24}>{bar}</View>
      <KivButton kind="main" title={confirmText} style={s.button} onPress={goOnBehind} />
    </View>
  );
  return <KivDialog show useVexaDialog={false} customRenderContent={content} />;
}

const useStyles = makeStyles(() => ({
  content: { padding: 24 },
  button: { alignSelf: 'center', minWidth: 120 },
}));
