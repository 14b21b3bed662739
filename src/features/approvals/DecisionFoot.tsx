import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Alone } from '#/shell/useAlone';
import { DecisionDialog, type DecisionRules } from './DecisionDialog';
import { type Opinion, opinionEnum } from './flow/flowRecords';

interface Props {
  rules: DecisionRules;
  /** Outlives the foot: one decision at a time. */
  alone: Alone;
  disabled?: boolean;
  /** The buttons stand at the right, and are no wider than they have to be. */
  isWide?: boolean;
  style?: StyleProp<ViewStyle>;
  /** After every answer, also that of a failure: a colleague may have been faster. */
  onAnswer: () => Promise<void>;
}

/** Refuses or agrees, at the foot of what is decided on. */
export function DecisionFoot({ rules, alone, disabled, isWide, style, onAnswer }: Props) {
  const s = useStyles();
  const [asked, setAsked] = useState<Opinion>();
  const button = (opinion: Opinion) => {
    const isRefusal = opinion === opinionEnum.REFUSE;
    return (
      <KivButton
        kind={isRefusal ? 'second' : 'main'}
        title={t(isRefusal ? 'reject' : 'approve')}
        disabled={disabled}
        timeOut={500}
        style={isWide ? undefined : isRefusal ? s.refuse : s.flex1}
        contentContainerStyle={[s.button, isWide && (isRefusal ? s.width140 : s.width200)]}
        onPress={() => {
          if (rules.isReady?.(opinion) ?? true) setAsked(opinion);
        }}
      />
    );
  };
  return (
    <>
      <PageFoot style={[style, isWide && s.right]}>
        {button(opinionEnum.REFUSE)}
        {button(opinionEnum.AGREE)}
      </PageFoot>
      {asked !== undefined && (
        <DecisionDialog
          {...rules}
          opinion={asked}
          alone={alone}
          onClose={() => setAsked(undefined)}
          onAnswer={onAnswer}
        />
      )}
    </>
  );
}

const useStyles = makeStyles(() => ({
  refuse: { width: 112 },
  button: { height: 48 },
  right: { justifyContent: 'flex-end' },
}));
