/*
 * Offers the industries on a wheel and reports the confirmed one with its id and name. The list is
 * loaded through `useDetail` whether or not the panel is open, and opening it after a failure
 * loads again.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDetail } from '#/components/page/useDetail';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { t } from '#/i18n/i18n';
import { queryAllIndustryInfo } from './qualificationService';
import type { UpgradeChoice } from './upgradeRecords';

interface Props {
  visible: boolean;
  chosen: UpgradeChoice;
  onChange: (change: UpgradeChoice) => void;
  onClose: () => void;
}

/** What a circle friend may do for a living. */
export function IndustryPanel({ visible, chosen, onChange, onClose }: Props) {
  const { detail: industries, isFailed, load } = useDetail(queryAllIndustryInfo, 'circleCategoryQueryFailed', 2000);
  // An effect event sees the latest `isFailed` without making the effect depend on it. Otherwise a
  // failure while the panel is open would set off the next try at once, over and over.
  const tryAgain = useEffectEvent(() => {
    if (isFailed) void load();
  });
  useEffect(() => {
    if (visible) tryAgain();
  }, [visible]);
  const title = t('circleFriendCategory');
  const rows = (industries ?? []).map(({ id, industryName = '' }) => ({ key: id, text: industryName }));
  return (
    <WheelPanel
      visible={visible}
      title={title}
      chosen={[chosen.industryId ?? '']}
      columns={() => [{ label: title, rows }]}
      onConfirm={([industryId]) => {
        // An id that is not in the list, such as the empty one when nothing is loaded, changes
        // nothing.
        const industry = industries?.find(({ id }) => id === industryId);
        if (industry) onChange({ industryId, industryName: industry.industryName });
      }}
      onClose={onClose}
    />
  );
}
