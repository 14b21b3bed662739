/*
 * Asks whether an order is really to be cancelled, and covers the dialog while the cancelling
 * runs. The question itself is the switch: the dialog shows as long as there is one. Closing and
 * confirming are only reported to the owner, who has to drop the question to make the dialog go.
 */
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaDialog } from '#/kit/VexaDialog';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import type { CancelQuestion } from './useCancel';

interface Props {
  /**
   * Left out while nothing is asked, which also keeps Question from rendering without its data.
   */
  question?: CancelQuestion;
  isLoading: boolean;
  onClose: () => void;
  onCancelSubmit: () => void;
}

export function CancelDialog({ question, isLoading, onClose, onCancelSubmit }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The busy cover comes after the content and fills the dialog, so it is drawn on top of the
  // buttons.
  return (
    <VexaDialog
      show={question !== undefined}
      overlayClickable
      onClose={onClose}
      accessibilityLabel={t('cancelOrder')}
      dialogStyle={s.bgColorWhite}
    >
      <KivDialog.Content
        titleText={t('cancelOrder')}
        contentElement={question && <Question {...question} />}
        cancelText={t('cancel')}
        confirmText={t('confirmation')}
        onClose={onClose}
        onConfirm={onCancelSubmit}
      />
      {isLoading && (
        <View aria-busy style={s.cover}>
          <VexaLoadingView color={colors.text2} />
        </View>
      )}
    </VexaDialog>
  );
}

/**
 * The red tip depends on related being given, not on its length: an empty list would still show
 * it. The texts serve as keys, so they must differ within each list.
 */
function Question({ related, lines }: CancelQuestion) {
  const s = useStyles();
  return (
    <View style={s.question}>
      {related && (
        <View>
          <Text style={[s.fontRed14, s.textCenter]}>{t('relatedOrdersCancelTip')}</Text>
          {related.map((text) => (
            <Text key={text} numberOfLines={1} style={[s.fontSubtitle14, s.textCenter]}>
              {text}
            </Text>
          ))}
        </View>
      )}
      <View>
        {lines.map((line) => (
          <Text key={line} style={[s.fontTitle14, s.textCenter]}>
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * The cover appends 99 to the card colour as its alpha, 153 of 255 or 60 percent. This works only
 * for a colour of six hex digits: #FFFFFF becomes #FFFFFF99.
 */
const useStyles = makeStyles((c) => ({
  question: { flexShrink: 1, gap: 12 },
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: `${c.card}99`,
  },
}));
