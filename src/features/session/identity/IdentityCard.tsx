/*
 * Draws one edition as a radio card with name, slogan and icon, and reports a press through a
 * callback. The app's code is turned into an edition, which picks the colours and the fallback
 * icon; a code without an edition still gets a full card. The card holds no state: the caller says
 * whether it is chosen, and the colours follow from that and from the theme.
 */
import type { LucideIcon } from 'lucide-react-native';
import Building from 'lucide-react-native/icons/building-2';
import ChartColumn from 'lucide-react-native/icons/chart-no-axes-column';
import Factory from 'lucide-react-native/icons/factory';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Store from 'lucide-react-native/icons/store';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { moreGrayIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { ProductApp } from '#/features/permissions/powerRecords';
import { useColorTheme } from '#/kit/theme';
import { VexaImage } from '#/kit/VexaImage';
import { getProductAppTypeByCode, type ProductAppType } from '#/shell/edition';

/** Icons of editions that bring none. */
const editionIcons: Partial<Record<ProductAppType, LucideIcon>> = {
  ulvar: ChartColumn,
  shopKeeper: Store,
  selvo_industrial: Factory,
  selvo_industrial_pos: Factory,
  selvo_HK: Building,
};

interface Props {
  app: ProductApp;
  isChecked: boolean;
  onPress: () => void;
}

/** Colours of a card and, when it is chosen, of its words: one edition is blue, all others red. */
function useCardColors(edition: ProductAppType | undefined, isChecked: boolean) {
  // Both hooks run before the early return below, so their order stays the same whether the card
  // is chosen or not.
  const c = useColors();
  const isDark = useColorTheme() === 'dark';
  // In the dark a shadow doesn't set the card off from the page.
  if (!isChecked) return { box: { borderColor: isDark ? c.line : c.card } };
  // One colour serves border and words. A chosen ulvar card in the light theme gets noticeTint
  // behind c.notice; any other edition, or undefined, gets c.tint behind #FA2C19. The dark theme
  // changes only the second colour of each pair.
  const [backgroundColor, color] =
    edition === 'ulvar' ? [c.noticeTint, isDark ? c.noticeText : c.notice] : [c.tint, isDark ? c.deep : '#FA2C19'];
  // An unchosen card returns no words, so its texts keep the colours of the style sheet.
  return { box: { backgroundColor, borderColor: color }, words: { color } };
}

/** An edition that can be entered. */
export function IdentityCard({ app, isChecked, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  // May be undefined for an unknown code. The colours then fall to the red pair, and an app
  // without an icon of its own shows the shopping bag.
  const edition = getProductAppTypeByCode(app.appCode);
  const { box, words } = useCardColors(edition, isChecked);
  return (
    <KivTouchableOpacity role="radio" aria-checked={isChecked} style={[s.card, box]} onPress={onPress}>
      <View style={s.words}>
        <Text style={[s.name, words]}>{getLocalizedDisplayName(app.appName, app.appNameKey)}</Text>
        <Text style={[s.slogan, words]}>{getLocalizedDisplayName(app.appSlogan, app.appSloganKey)}</Text>
      </View>
      {app.appIcon ? (
        <VexaImage source={{ uri: app.appIcon }} placeholder={null} style={s.icon} />
      ) : (
        <View style={[s.icon, s.ownIcon]}>
          <Picture source={(edition && editionIcons[edition]) ?? ShoppingBag} size={32} />
        </View>
      )}
      <Picture source={moreGrayIcon} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

/**
 * The border is 1 wide in every state and only changes colour, so choosing a card doesn't shift
 * its content. Box comes after card in the style array and therefore wins over its background.
 */
const useStyles = makeStyles((c) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: c.card,
    boxShadow: '0 4px 16px rgba(0,0,0,0.08)',
  },
  words: { flex: 1, gap: 8 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  slogan: { fontSize: 14, lineHeight: 20, color: c.text2 },
  icon: { width: 74, height: 74, borderRadius: 37 },
  ownIcon: { alignItems: 'center', justifyContent: 'center', backgroundColor: c.field },
}));
