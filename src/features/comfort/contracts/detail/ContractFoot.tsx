/*
 * Chooses the buttons under a contract by its status and by what is still open to order. A
 * contract that waits for approval gets a single button that calls `onShowCode`. Otherwise goods
 * and services each get a button while their list has lines, and both lead to `orderFromContract`,
 * which calls `load` again before ordering, so the lists given here only decide what is shown.
 */
import { KivButton } from '#/components/button/KivButton';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useAlone } from '#/shell/useAlone';
import { CONTRACT_STATUS_ENUM } from '../../enums';
import type { ContractDetail } from '../contractRecords';
import { orderFromContract } from '../orderFromContract';

interface Props {
  contract: ContractDetail;
  /**
   * May resolve to undefined, and then `orderFromContract` stops before it asks whether ordering
   * is allowed.
   */
  load: () => Promise<ContractDetail | undefined>;
  onShowCode: () => void;
}

/** What can be done next with a contract. */
export function ContractFoot({ contract, load, onShowCode }: Props) {
  const s = useStyles();
  const alone = useAlone();
  const { statusCode, pendingOrderSkuList: goods, pendingOrderServiceSkuList: services } = contract;
  if (statusCode === CONTRACT_STATUS_ENUM.PENDING_APPROVAL)
    return (
      <PageFoot isNarrow>
        <KivButton
          kind="main"
          title={t('letCustomerConfirm')}
          contentContainerStyle={s.button}
          style={s.flex1}
          onPress={onShowCode}
        />
      </PageFoot>
    );
  // A missing list counts like an empty one, so a contract without open lines has no foot at all.
  if (statusCode === CONTRACT_STATUS_ENUM.CANCELED || !(goods?.length || services?.length)) return null;
  // Gives back a handler, so `order('goods')` can stand in the markup without ordering during the
  // render.
  const order = (what: 'goods' | 'services') => () => void alone(() => orderFromContract(what, load));
  return (
    <PageFoot isNarrow>
      {services && services.length > 0 && (
        <KivButton
          kind={goods?.length ? 'second' : 'main'}
          title={t('orderContractServices')}
          contentContainerStyle={s.button}
          style={s.flex1}
          onPress={order('services')}
        />
      )}
      {goods && goods.length > 0 && (
        <KivButton
          kind="main"
          title={t('orderContractGoods')}
          contentContainerStyle={s.button}
          style={s.flex1}
          onPress={order('goods')}
        />
      )}
    </PageFoot>
  );
}

const useStyles = makeStyles(() => ({ button: { height: 48 } }));
