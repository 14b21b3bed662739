/*
 * Draws the pictures exported by six image modules, one block for each module, with the export's
 * name under each picture. The modules are walked at run time, so a picture added to one of them
 * appears with no change here. The name alone decides the layout: sizeOf turns it into a size, and
 * a name listed in heights gets a full-width box of that height.
 */
import { Text, View } from 'react-native';
import * as ActivityVerificationImages from '#/components/images/activityVerification';
import * as CustomerAuthImages from '#/components/images/customerAuth';
import * as EmployeePointImages from '#/components/images/employeePoint';
import * as OrderCheckoutImages from '#/components/images/orderCheckout';
import { Picture, type PictureSource } from '#/components/images/Picture';
import * as PrestoreImages from '#/components/images/prestore';
import * as ProductDetailImages from '#/components/images/productDetail';
import { makeStyles, useCommonStyles } from '#/components/styles';

/**
 * Each value is a whole module namespace, so its exports must all be picture sources to fit the
 * type. The key is the block's heading.
 */
const tables: Record<string, Record<string, PictureSource>> = {
  CustomerAuthImages,
  ProductDetailImages,
  OrderCheckoutImages,
  PrestoreImages,
  ActivityVerificationImages,
  EmployeePointImages,
};

/** Sizes the pictures are made for, where that isn't an icon's. */
const sizes: readonly [RegExp, number][] = [
  [/Product(HK)?$|^ziti|^appleEdu|Price(Icon)(HK)?$/, 18],
  [/^daily/, 390],
  [/Empty/, 180],
  [/no_product|PointsIcon|pointsIssue|(gift|CheckIn|Avatar).*Icon$/, 80],
  [/^appeal/, 64],
  [/Glow/, 16],
];
/**
 * The first matching pattern wins, so the order of sizes matters: a name such as dailyEmpty would
 * give 390 and not 180. A name that matches none gives 24. The patterns have no g flag, so test
 * carries nothing over from one name to the next.
 */
const sizeOf = (name: string) => sizes.find(([names]) => names.test(name))?.[1] ?? 24;

/** These fill the box they lie in. */
const heights: Record<string, number> = { activityBannerImage: 280, deductBgIcon: 120, incentiveBgIcon: 120 };

export default function Pictures() {
  const s = useCommonStyles();
  const own = useStyles();
  return Object.entries(tables).map(([table, pictures]) => (
    <View key={table} style={[s.bgColorWhite, s.mt12]}>
      <Text style={[s.fontTitle16, s.p12]}>{table}</Text>
      <View style={own.pictures}>
        {Object.entries(pictures).map(([name, source]) => {
          // Undefined for a name not in heights, which then keeps its size from sizeOf. For
          // activityBannerImage it is 280: the cell takes the full row, the box is 280 high and
          // the picture is stretched to its width. Names with Glow get a box 64 high around a
          // picture of 16.
          const height = heights[name];
          return (
            <View key={name} style={[own.picture, height !== undefined && own.wide]}>
              <View style={[height !== undefined && { width: '100%', height }, /Glow/.test(name) && { height: 64 }]}>
                <Picture source={source} size={sizeOf(name)} style={height ? { width: '100%' } : undefined} />
              </View>
              <Text style={s.fontSubtitle12}>{name}</Text>
            </View>
          );
        })}
      </View>
    </View>
  ));
}

/**
 * In a wide cell the wide style comes after picture in the style array, so its padding of 0
 * replaces the 4.
 */
const useStyles = makeStyles(() => ({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', rowGap: 16, paddingBottom: 12 },
  wide: { width: '100%', paddingHorizontal: 0 },
  picture: { gap: 4, alignItems: 'center', minWidth: 130, paddingHorizontal: 4 },
}));
