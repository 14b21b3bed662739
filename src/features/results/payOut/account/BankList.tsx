/*
 * Lists the banks kept in the IdentityAuthentication state and hands the pressed one to onChoose,
 * marked as 'main'. Loading and error are dealt with before emptiness, so "no bank found" appears
 * only when neither applies.
 */
import { Contact } from '#/components/list/Contact';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { BANK_ROW, type BankChoiceProps, BankRow } from '../BankRow';

/**
 * Serves both as the number of rows drawn at first and as the limit for each later batch.
 */
const AT_ONCE = 50;

/** All banks under the letters of their names. */
export function BankList({ loadingState, onReload, onChoose }: BankChoiceProps) {
  // These are sections and not single banks, so a length of zero means that there is no letter to
  // show at all.
  const mainBanks = useSelect((state) => state.IdentityAuthentication.mainBanks);
  if (loadingState === ListLoadingStateEnum.loading) return <PlaceholderRows />;
  if (loadingState === ListLoadingStateEnum.error) return <ErrorState onReload={onReload} />;
  if (!mainBanks.length) return <ListEmptyImage text={t('noBankFound')} />;
  return (
    <Contact
      sections={mainBanks}
      ItemHeight={px2dp(BANK_ROW)}
      initialNumToRender={AT_ONCE}
      maxToRenderPerBatch={AT_ONCE}
      isJumpAnimated
      pyContentStyle={{ width: 32 }}
      pyStyles={{ fontSize: 16 }}
      renderItem={({ item }) => (
        <BankRow name={item.bankName} onPress={() => onChoose({ selectBankType: 'main', ...item })} />
      )}
    />
  );
}
