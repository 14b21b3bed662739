/*
 * Shows two cards, one for the identity and one for the bank account, each leading to its own
 * page. Both are drawn from the promotion record in the IdentityAuthentication state, whose status
 * also decides whether the account page may be opened. Until the outcome is 'done' placeholders
 * stand in for the cards, and after a failure there is an error with a way to reload.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import * as PayOutImages from '#/components/images/payOut';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { IdentityCard } from './IdentityCard';
import { statusOf } from './identityStatus';
import { loadIdentity, SHOWN } from './model/ownIdentity';
import { identityStatusEnum, type PromotionInfo } from './payOutRecords';
import { useIdentity } from './useIdentity';

interface Props {
  /** For whoever opened the page, once it has closed. */
  callback?: () => void;
  /** "handout" corrects the account of one pay-out. */
  pagetype?: string;
  requestId?: string;
}

/**
 * Only the last four digits are shown: a bankAccount of "ABC" with the number 62220001234 gives
 * "ABC(1234)". Without a number the result is undefined, and the card says that the account is
 * still to be filled in.
 */
const accountText = ({ bankAccount, bankCardNo }: PromotionInfo) =>
  bankCardNo ? `${bankAccount ?? ''}(${bankCardNo.slice(-4)})` : undefined;

/** Whether a staff member's identity is verified, and where their commission goes. */
export default function IdentityAuthenticationView({ callback, ...props }: Props) {
  const s = useStyles();
  const columns = useColumns();
  const { promotionInfo, outcome } = useSelect((state) => state.IdentityAuthentication);
  // Settled at the first render and kept from then on. A requestId counts only together with the
  // pagetype "handout": given "handout" and "7" both are passed on, while any other pagetype
  // leaves both as empty text.
  const [payOut] = useState(() => {
    const { pagetype = '', requestId = '' } = props.pagetype === 'handout' ? props : {};
    return { pagetype, requestId };
  });
  useRouteClosed(() => callback?.());
  useEffect(() => {
    // Effects run in the order they are declared, so this is dispatched before any effect that
    // useIdentity sets up below; keep the two in this order.
    dispatch({ type: 'IdentityAuthentication/beginPerson' });
  }, []);
  useIdentity();

  const isKnown = outcome === 'done';
  // With no record on file the status is undefined, which counts as not authenticated.
  const isAuthenticated = promotionInfo.status === identityStatusEnum.AUTHENTICATED;
  // Any status but AUTHENTICATED ends in a notice and a new query. The press itself is not carried
  // on when that query succeeds, so the user has to press again.
  const jumpToBankCardInfo = () => {
    if (isAuthenticated) {
      Actions.push({ routeName: 'BankCardInfo', props: payOut });
      return;
    }
    toast(t('pleaseAuthenticate'), SHOWN);
    // A review may have ended meanwhile.
    loadIdentity();
  };
  const account = accountText(promotionInfo);
  // Built even while nothing is known yet, because their number and keys also lay out the
  // placeholders.
  const cards = [
    <IdentityCard
      key="person"
      title={t('identityVerification')}
      ground={PayOutImages.rect_orange}
      flag={PayOutImages.profile_flag}
      status={statusOf(promotionInfo)}
      onPress={() => Actions.push({ routeName: 'IdCardInfo', props: { title: t('passingParameters') } })}
    />,
    <IdentityCard
      key="account"
      title={t('bankCardInfo')}
      ground={isAuthenticated ? PayOutImages.rect_blue : PayOutImages.rect_grey}
      flag={PayOutImages.info_flag}
      status={account ? { text: account } : { icon: PayOutImages.tips_white, text: t('maintenancePending') }}
      onPress={jumpToBankCardInfo}
    />,
  ];
  return (
    <PageContainer title={t('identityVerificationInfo')} style={s.bgColorGray}>
      {outcome === 'failed' ? (
        <ErrorState onReload={loadIdentity} />
      ) : (
        <View aria-busy={!isKnown} style={[s.cards, columns > 1 && s.row]}>
          {cards.map((card) => (
            <View key={card.key} style={columns > 1 ? s.half : s.whole}>
              {isKnown ? card : <PlaceholderBlock style={s.coming} />}
            </View>
          ))}
        </View>
      )}
    </PageContainer>
  );
}

/**
 * The ratio gives a card its height: 390 wide makes it 144 high. Side by side at the full width of
 * 1180, each gets 590 and is about 218 high.
 */
const useStyles = makeStyles(() => ({
  cards: { width: '100%', maxWidth: 1180, alignSelf: 'center' },
  whole: { width: '100%', aspectRatio: 390 / 144 },
  half: { width: '50%', aspectRatio: 390 / 144 },
  coming: { flex: 1, marginTop: 12, marginHorizontal: 12, borderRadius: 8 },
}));
