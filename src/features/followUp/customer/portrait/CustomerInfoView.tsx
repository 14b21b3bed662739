/*
 * Lays out the portrait of one customer as a page that scrolls, with a bar for calling them fixed
 * below it. The record is filled up with an empty one if need be, the name of its source becomes
 * the title of the top card, and each section gets just the fields that it shows. Sections without
 * data hide themselves, so there are few conditions here. A press on the bar hands the record back
 * through `onPressCall`; the calling itself is left to whoever opened the page.
 */
import Phone from 'lucide-react-native/icons/phone';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { VexaScrollView } from '#/kit/VexaScrollView';
import { type FollowUpRecord, type LeadStatus, SourceTypeEnum, TrackingPackageStatusEnum } from '../../followUpRecords';
import { ExtraInfo } from './ExtraInfo';
import { Community, IntendedProducts, InterestCategories, UserTypes, VisitRecords } from './sections';
import { TopCard } from './TopCard';

interface Props {
  customerInfo?: FollowUpRecord;
  /** What the sources of leads are called. */
  sourceTypeList?: ReadonlyArray<{ type: string | number; name: string }>;
  /** How the lead stands to which the customer belongs. */
  trackStatus?: LeadStatus;
  /**
   * Without it the bar still shows, but a press does nothing.
   */
  onPressCall?: (record: FollowUpRecord) => void;
}

/** All that is known about a customer before they are called. */
export default function CustomerInfoView({ customerInfo, sourceTypeList, trackStatus, onPressCall }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const record: FollowUpRecord = customerInfo ?? { id: '' };
  // Both sides become texts, since a type may be a number or a text: 0 finds "0".
  const source = sourceTypeList?.find(({ type }) => String(type) === String(record.sourceType))?.name;
  // `skuList` is passed on without a default, unlike the other lists: `IntendedProducts` tells a
  // missing list from an empty one.
  return (
    <PageContainer title={t('potentialCustomerInformation')} style={s.bgColorGray}>
      <VexaScrollView style={s.flex1} showsVerticalScrollIndicator={false}>
        <TopCard record={record} title={source} />
        <View style={[s.columns, isWide && s.sideBySide]}>
          <View style={[s.sections, isWide && s.half]}>
            {record.sourceType === SourceTypeEnum.QKZH && <ExtraInfo record={record} />}
            <UserTypes names={record.userTypeNameList ?? []} />
            <Community type={record.housingEstateTypeName} name={record.housingEstateName} />
            <VisitRecords visits={record.thdList ?? []} />
          </View>
          <View style={[s.sections, isWide && s.half]}>
            <InterestCategories categories={record.intentCateList ?? []} />
            <IntendedProducts products={record.skuList} name={record.vexaSkuName} />
          </View>
        </View>
      </VexaScrollView>
      {trackStatus === TrackingPackageStatusEnum.waiting && (
        <CallBar isQuiet={!record.dialable} onPress={() => onPressCall?.(record)} />
      )}
    </PageContainer>
  );
}

/**
 * Quiet is whatever isn't explicitly dialable, a missing `dialable` included. The button then
 * stays in place, but is disabled and says why.
 */
function CallBar({ isQuiet, onPress }: { isQuiet: boolean; onPress: () => void }) {
  const s = useStyles();
  const { onAction } = useColors();
  return (
    <PageFoot isNarrow>
      <KivButton kind="main" disabled={isQuiet} style={s.flex1} contentContainerStyle={s.call} onPress={onPress}>
        <Picture source={Phone} size={20} color={onAction} />
        <Text style={[s.fontWhite16, s.fontBold]}>
          {t(isQuiet ? 'contactPotCusNoDistur' : 'contactPotentialCustomer')}
        </Text>
      </KivButton>
    </PageFoot>
  );
}

/**
 * `minWidth: 0` lets a column get narrower than its content, so that long words don't squeeze the
 * other one.
 */
const useStyles = makeStyles(() => ({
  columns: { gap: 12, padding: 12 },
  sideBySide: { flexDirection: 'row', gap: 16, paddingHorizontal: 24 },
  sections: { gap: 12 },
  half: { flex: 1, minWidth: 0 },
  call: { height: 48, gap: 8 },
}));
