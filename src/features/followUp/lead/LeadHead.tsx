/*
 * Shows the head of a lead: the name of its source and its state in the top line, and below them
 * what it is about and its code, which can be copied. The lead comes from the caller, but the name
 * of the source is looked up in the list that `trackingList` keeps in the store.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { CardHead } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { CopyContainer } from '#/components/text/CopyContainer';
import { useColumns } from '#/components/useColumns';
import { useSelect } from '#/shell/store';
import type { Lead } from '../followUpRecords';
import { LeadState } from '../leads/LeadState';

/** Where a lead comes from, what it is about, and until when it waits. */
export function LeadHead({ lead }: { lead: Partial<Lead> }) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const { trackCode, skuImage, skuName, trackDetailItems } = lead;
  // A lead without a source of its own takes that of its first customer. `??` matters here: 0 is a
  // source, `QKZH`, and must not be passed over.
  const sourceType = lead.sourceType ?? trackDetailItems?.[0]?.sourceType;
  // As long as no source matches, the name stays blank and the rest shows anyway.
  const source = useSelect((state) => state.trackingList.sourceTypeList.find(({ type }) => type === sourceType));
  // This has to come after the hooks, which React needs to be called in the same order at every
  // render.
  if (!trackCode) return null;
  return (
    <View style={[s.head, isWide && s.ph12]}>
      <CardHead>
        <Text numberOfLines={1} style={s.source}>
          {source?.name}
        </Text>
        <LeadState lead={lead} />
      </CardHead>
      <View style={s.body}>
        {(skuName || skuImage) && <GoodsPicture uri={skuImage} />}
        <View style={s.words}>
          <Text numberOfLines={2} style={s.fontTitle16}>
            {skuName}
          </Text>
          <CopyContainer copyText={trackCode} text={trackCode} textStyle={s.fontSubtitle14} />
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  head: { paddingBottom: 12, backgroundColor: c.card },
  source: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
  body: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  words: { flex: 1, minWidth: 0, justifyContent: 'space-between', alignItems: 'flex-start' },
}));
