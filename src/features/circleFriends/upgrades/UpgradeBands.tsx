/*
 * Lays out an application as a scrolling page: the friend's facts and state, a link to the
 * approval, whatever the caller still lets the user choose, and the attachments. Whether `choices`
 * is given decides how category, company and remark appear: with it the caller's own controls take
 * their place, without it the saved values are listed as facts. When there is room for more than
 * one column, the attachments move beside the rest.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { useColumns } from '#/components/useColumns';
import { toMobileApprovalDetail } from '#/features/miniapp/toMobileApprovalDetail';
import { t } from '#/i18n/i18n';
import { Attachments } from './Attachments';
import { Band } from './Band';
import { UpgradeState } from './UpgradeState';
import type { UpgradeApplication } from './upgradeRecords';

interface Props {
  application: UpgradeApplication;
  /** What the recommender still chooses; none once they have decided. */
  choices?: ReactNode;
}

/** An application, with what its recommender adds to it. */
export function UpgradeBands({ application, choices }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  // Wide turns the page into a row, where the main column takes what the side leaves. At a width
  // of 1200, less 24 of padding on both sides, the gap of 16 and the side's 400, that is 736.
  const isWide = useColumns() > 1;
  // `false` when narrow, which React Native skips in a style, so no card look is added there.
  const card = isWide && s.card;
  // The last three facts become `false` while there are `choices`; otherwise a field could show
  // twice, once fixed and once to be chosen.
  const { qyName, phone, applyTime, applyStatus, industryName, enterpriseName, recommenderRemark } = application;
  // The approval page knows `processCd` as `instanceId`. As long as there is none, there is no
  // progress to open and the link is left out.
  const { processCd: instanceId, flowKey } = application;
  return (
    <ScrollView style={s.flex1} contentContainerStyle={[s.page, isWide && s.wide]}>
      <View style={[s.column, isWide && s.flex1]}>
        <Band title={qyName || '--'} extra={<UpgradeState applyStatus={applyStatus} />} style={card}>
          <Facts
            facts={[
              [t('friendPhone'), phone],
              [t('applicationTime'), applyTime],
              !choices && [t('circleFriendCategory'), industryName],
              !choices && [t('circleFriendCompany'), enterpriseName],
              !choices && [t('remark'), recommenderRemark],
            ]}
          />
          {instanceId && (
            <KivTouchableOpacity
              role="button"
              timeOut={500}
              style={s.link}
              onPress={() => toMobileApprovalDetail({ instanceId, flowKey, routeName: 'CircleFriendUpDetail' })}
            >
              <Text style={s.fontTitle16}>{t('seeApprovalProgress')}</Text>
              <Picture source={ChevronRight} size={16} color={text3} />
            </KivTouchableOpacity>
          )}
        </Band>
        {choices && <View style={card}>{choices}</View>}
      </View>
      <View style={isWide && s.side}>
        <Attachments of={application} style={card} />
      </View>
    </ScrollView>
  );
}

/**
 * The link's negative margin lets it reach 12 past the end of the content: of its 44 in height
 * only 32 add to the band.
 */
const useStyles = makeStyles((c) => ({
  page: { gap: 12, paddingBottom: 24 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, padding: 24 },
  column: { gap: 12 },
  side: { width: 400 },
  card: { borderRadius: 8, overflow: 'hidden' },
  link: {
    height: 44,
    marginBottom: -12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
}));
