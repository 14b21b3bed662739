import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivButton } from '#/components/button/KivButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { CheckoutColumns } from '#/features/checkout/page/CheckoutColumns';
import { t } from '#/i18n/i18n';
import { CommonAlertPopup } from '../../parts/CommonAlertPopup';
import { DestinationBand } from '../DestinationBand';
import { HouseForm, type HousePanel, HousePanels } from './HouseForm';
import { OrderProductPopup } from './OrderProductPopup';
import { QuotationCard } from './QuotationCard';
import { useInformationFill } from './useInformationFill';

/** Completes a quick sale, and submits all of it. */
export default function InformationFillView() {
  const s = useStyles();
  const page = useInformationFill();
  const { detail, quotations, news } = page;
  const [open, setOpen] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  const [panel, setPanel] = useState<HousePanel>();
  const titleOf = (at: number) => `${t('quotation')} ${at + 1}`;
  return (
    <>
      <PageContainer title={t('informationFill')} leftFunc={() => void page.leave()} style={s.page}>
        {page.hasFailed && !detail && <ErrorState onReload={page.reload} />}
        {!page.hasFailed && !detail && <PlaceholderRows />}
        {detail && (
          <CheckoutColumns
            goods={
              <>
                <DestinationBand address={page.address} onPress={page.addressPress}>
                  <Text style={s.fontSubtitle14}>{t(page.addressHint)}</Text>
                </DestinationBand>
                {quotations.map((quotation, at) => (
                  <QuotationCard
                    // biome-ignore lint/suspicious/noArrayIndexKey: quotations are known by their places
                    key={at}
                    title={titleOf(at)}
                    quotation={quotation}
                    onOpen={() => {
                      setOpen(at);
                      setIsOpen(true);
                    }}
                  />
                ))}
                <View style={s.more}>
                  <KivButton kind="second" title={t('addGoodsOrServices')} onPress={page.addMore} />
                </View>
              </>
            }
            floors={<HouseForm page={page} onOpen={setPanel} />}
            submitBar={<FootButton title={t('submit')} onPress={page.submit} />}
          />
        )}
      </PageContainer>
      <HousePanels page={page} panel={panel} onClose={() => setPanel(undefined)} />
      <OrderProductPopup
        visible={isOpen}
        title={titleOf(open)}
        orderData={quotations[open]}
        productAttrsMap={page.productAttrsMap}
        onClose={() => setIsOpen(false)}
      />
      <CommonAlertPopup
        visible={news !== undefined}
        subtitle={news?.subtitle}
        confirmText={news?.confirmText}
        {...(news?.contractCode
          ? { contractCode: news.contractCode, customerPin: detail?.customerPin }
          : { customImage: CircleCheck })}
        onConfirm={page.end}
        onClose={page.end}
      />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  more: { marginBottom: 12, padding: 12, backgroundColor: c.card },
}));
