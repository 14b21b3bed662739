/*
 * Shows a customer's name and masked phone on one line, with a single row of tags below. A missing
 * name or phone leaves no stray space.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { type FollowUpRecord, IntentionTagEnum } from '../records';

/** Who is to be called, and what they thought of buying. */
export function LeadCustomer({ customer }: { customer: FollowUpRecord }) {
  const s = useStyles();
  const { customerName, customerPhoneMask, customerIntentionTag, userTypeNameList, convertOpportunityFlag } = customer;
  const { intention, waitingProcess, ...others } = IntentionTagEnum();
  const isKeen = customerIntentionTag === intention.key || customerIntentionTag === waitingProcess.key;
  // A key that matches no entry finds nothing, and then no intention tag is drawn. isKeen only
  // changes the colours of the one that is found.
  const tag = [intention, waitingProcess, ...Object.values(others)].find(({ key }) => key === customerIntentionTag);
  return (
    <>
      <Text numberOfLines={1} style={s.fontSubtitle14}>
        {[customerName, customerPhoneMask].filter(Boolean).join(' ')}
      </Text>
      <View style={s.tags}>
        {tag && <Text style={[s.tag, isKeen && s.keen]}>{tag.name}</Text>}
        {convertOpportunityFlag === false && <Text style={[s.tag, s.chance]}>{t('trackingHasOpportunityTag')}</Text>}
        {userTypeNameList?.map((name) => (
          <Text key={name} style={s.tag}>
            {name}
          </Text>
        ))}
      </View>
    </>
  );
}

/**
 * The row is exactly as high as one tag, 20 against a lineHeight of 20. Tags that don't fit wrap
 * onto a second line and are hidden whole instead of being cut through.
 */
const useStyles = makeStyles((c) => ({
  tags: { height: 20, flexDirection: 'row', flexWrap: 'wrap', gap: 4, overflow: 'hidden' },
  tag: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 20,
    color: c.text2,
    backgroundColor: c.field,
  },
  keen: { color: c.doneText, backgroundColor: c.doneTint },
  chance: { color: c.deep, backgroundColor: c.tint },
}));
