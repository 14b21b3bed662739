import type {
  AttributeGroup,
  AttributeValue,
  Brand,
  SelectedAttributes,
  SelectedBrands,
} from '../../search/searchRecords';

/** The list without the entry, or with it at the end. */
function toggle<T, K extends keyof T>(list: readonly T[], entry: T, key: K): readonly T[] {
  const others = list.filter((other) => other[key] !== entry[key]);
  return others.length < list.length ? others : [...list, entry];
}

export const toggleBrand = ({ brandList = [] }: SelectedBrands, brand: Brand): SelectedBrands => ({
  selectedName: 'brandList',
  brandList: toggle(brandList, brand, 'brandId'),
});

/** Opens a group of attributes, or closes it; what is chosen in it stays. */
export const toggleGroup = (
  { extAttrList = [], extAttrListChild = [] }: SelectedAttributes,
  group: AttributeGroup,
): SelectedAttributes => ({
  selectedName: 'extAttrList',
  extAttrList: toggle(extAttrList, group, 'attrId'),
  extAttrListChild,
});

export function toggleValue(
  { extAttrList = [], extAttrListChild = [] }: SelectedAttributes,
  value: AttributeValue,
  parentId: string,
): SelectedAttributes {
  const isKnown = extAttrListChild.some((group) => group.parentId === parentId);
  return {
    selectedName: 'extAttrList',
    extAttrList,
    extAttrListChild: isKnown
      ? extAttrListChild.map((group) =>
          group.parentId === parentId
            ? { parentId, extAttrListChild: toggle(group.extAttrListChild, value, 'attrName') }
            : group,
        )
      : [...extAttrListChild, { parentId, extAttrListChild: [value] }],
  };
}

/** The names of what is chosen in a group. */
export const chosenValues = ({ extAttrListChild = [] }: SelectedAttributes, parentId: string): string[] =>
  extAttrListChild
    .filter((group) => group.parentId === parentId)
    .flatMap((group) => group.extAttrListChild.map(({ attrName }) => attrName));

/** A price bound is empty or a whole number from 1 up. */
export const isBound = (text: string): boolean => /^([1-9]\d*)?$/.test(text);
