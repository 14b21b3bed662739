/*
 * Lays out an illustrated guide: a coloured header with back button and title, and below it
 * numbered steps in a scrolling column. The sizes inside the column are given for a page 780 wide
 * and multiplied by one factor, unit, so the whole shrinks or grows like a picture. The callers
 * pass the steps, a drawing for the header and the height that their texts need at that width.
 */
import ArrowLeft from 'lucide-react-native/icons/chevron-left';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';

interface Step {
  icon: PictureSource;
  /**
   * Also serves as the React key, so no two steps of a guide may share a title.
   */
  title: MessageKey;
  text: MessageKey;
}

interface Props {
  title: MessageKey;
  /** Behind the title, at its right end. */
  drawing: PictureSource;
  steps: readonly Step[];
  /** Height of the content on a page 780 wide. */
  height: number;
}

const DESIGN_WIDTH = 780;
/** Nobody reads more easily from larger parts. */
const WIDEST = 560;

/** A guide to read: a picture as wide as the page of a phone, that grows with it as a whole. */
export function GuidePage({ title, drawing, steps, height }: Props) {
  const s = useStyles();
  const { onAction, actionText } = useColors();
  // Read from the store, so the guide is measured anew when the page's width there changes.
  const { width: pageWidth, statusBarHeight } = useSelect((state) => state.commonModelStyles);
  // On wider pages the column stops growing here and is centred instead.
  const width = Math.min(pageWidth, px2dp(WIDEST));
  // A column 390 wide gives 0.5: the icon's 144 becomes 72, the text's size of 30 becomes 15, and
  // a height of 2372 becomes 1186.
  const unit = width / DESIGN_WIDTH;
  // The navigation bar is hidden, so the header adds the status bar's height to its own and sets
  // its row at the bottom, clear of it. It stands outside the ScrollView and stays put while the
  // steps move.
  return (
    <PageContainer hideNavigationBar>
      <View style={[s.header, { height: 176 * unit + statusBarHeight }]}>
        <View style={s.drawing}>
          <Picture source={drawing} size={96} color="#FFFFFF33" />
        </View>
        <KivTouchableOpacity aria-label={t('back')} hitSlop={12} onPress={() => Actions.pop()}>
          <Picture source={ArrowLeft} size={20} color={onAction} />
        </KivTouchableOpacity>
        <Text role="heading" numberOfLines={1} style={s.title}>
          {t(title)}
        </Text>
      </View>
      <ScrollView style={s.flex1}>
        <View style={{ width, alignSelf: 'center', height: height * unit, padding: 24 * unit, gap: 24 * unit }}>
          {steps.map((step, index) => (
            <View key={step.title} style={[s.step, { padding: 40 * unit }]}>
              <Picture source={step.icon} style={{ width: 144 * unit }} color={actionText} />
              <Text style={[s.name, { marginTop: 24 * unit, fontSize: 40 * unit, lineHeight: 56 * unit }]}>
                {`${index + 1}  ${t(step.title)}`}
              </Text>
              <Text style={[s.text, { marginTop: 12 * unit, fontSize: 30 * unit, lineHeight: 46 * unit }]}>
                {t(step.text)}
              </Text>
            </View>
          ))}
        </View>
      </ScrollView>
    </PageContainer>
  );
}

/**
 * The steps share the fixed height equally through flex: 1. With 2372 for four steps, 48 of
 * padding and 72 of gaps leave 2252, or 563 for each, so a longer text needs a larger height from
 * the caller. In the header, overflow cuts off the drawing, which hangs 16 below the edge.
 */
const useStyles = makeStyles((c) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: 12,
    paddingBottom: 12,
    overflow: 'hidden',
    backgroundColor: c.ink,
  },
  drawing: { position: 'absolute', right: 12, bottom: -16 },
  title: { flex: 1, marginLeft: 8, fontSize: 22, lineHeight: 26, fontWeight: '600', color: c.onAction },
  step: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: c.card },
  name: { fontWeight: '600', color: c.text },
  text: { textAlign: 'center', color: c.text2 },
}));
