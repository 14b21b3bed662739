/*
 * Shows an agreement that can be accepted once a countdown has run out. The count starts when the
 * popup mounts, and each timer lowers it by one and so leads to the next timer. Until it reaches
 * zero it disables the button and stands in its title; after that a press hands the agreement's
 * version to `onSubmit`. The close button works during the countdown too.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { Agreement } from '../../settlementRecords';
import { usePopupStyles } from '../styleSheet';

export interface AgreementPopupProps {
  /**
   * Without an agreement the text is empty and `onSubmit` gets undefined as the version.
   */
  agreement?: Agreement | null;
  commonModelStyles?: KivActionPanelProps['commonModelStyles'];
  /** The customer accepts this version. */
  onSubmit?: (version?: string) => void;
  onHide?: () => void;
}

/** So many seconds the text stands there before it can be accepted. */
const READING_TIME = 5;

export function AgreementPopup({ agreement, commonModelStyles, onSubmit, onHide }: AgreementPopupProps) {
  const s = useStyles();
  const { agreementTextStyle, agreementBtnStyle } = usePopupStyles();
  const [count, setCount] = useState(READING_TIME);
  // One timeout per count, not an interval: 5 leads to 4, 3, 2, 1 and 0, each new count running
  // the effect again.
  useEffect(() => {
    // Stops at zero; otherwise the count would go on below it and redraw the popup every second.
    if (!count) return undefined;
    // `setTimeout` passes its third argument to `setCount`, so the next count is fixed when the
    // timer starts.
    const timer = setTimeout(setCount, 1000, count - 1);
    // Clears a pending timer when the popup goes away, so that it doesn't set state afterwards.
    return () => clearTimeout(timer);
  }, [count]);

  // The box is this width less `px2dp(72)`, and `maxWidth` caps it at 560.
  const { width = 0 } = commonModelStyles ?? {};
  const isDisabled = count > 0;
  return (
    <View style={[s.box, { width: width - px2dp(72) }]}>
      <View style={s.head}>
        <Text role="heading" style={s.title}>
          {t('serviceAgreement')}
        </Text>
        <VexaTouchable aria-label={t('close')} style={s.close} onPress={() => onHide?.()}>
          <Picture source={closeIcon} size={16} />
        </VexaTouchable>
      </View>
      <ScrollView style={s.flex1}>
        <Text style={[s.text, agreementTextStyle]}>{agreement?.agreementBody}</Text>
      </ScrollView>
      <View style={[s.foot, agreementBtnStyle]}>
        <KivButton
          title={isDisabled ? t('confirmAndSubmitOrder', [count]) : t('confirmCustomerTermsAndSubmitOrder')}
          disabled={isDisabled}
          style={s.flex1}
          contentContainerStyle={[s.button, isDisabled && s.off]}
          textStyle={[s.fontWhite16, isDisabled && s.offText]}
          onPress={() => onSubmit?.(agreement?.version)}
        />
      </View>
    </View>
  );
}

/**
 * The close button is placed absolutely so that it doesn't push the title off centre. On low
 * screens `maxHeight` shrinks the box, and the scrolling text gives way between head and foot.
 */
const useStyles = makeStyles((c) => ({
  box: {
    height: 500,
    maxWidth: 560,
    maxHeight: '90%',
    alignSelf: 'center',
    borderRadius: 8,
    backgroundColor: c.card,
  },
  head: { height: 66, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  close: { position: 'absolute', right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  text: { lineHeight: 22 },
  foot: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24 },
  button: { height: 44, borderRadius: 4, backgroundColor: c.action },
  off: { backgroundColor: c.field },
  offText: { color: c.text2 },
}));
