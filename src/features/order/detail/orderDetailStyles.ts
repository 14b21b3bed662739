import { makeStyles } from '#/components/common/styles';

/** The sheet of the pages that show one order. */
export const useOrderDetailStyles = makeStyles((c) => ({
  productNumStyle: {
    position: 'absolute',
    left: 0,
    bottom: 5,
    zIndex: 2,
    width: 56,
    height: 14,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  installFlag: { width: 106, height: 22, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  installFlagText: { fontSize: 14, color: c.actionText },
  expandCollapseBtnWrapper: { width: 334, height: 24, marginTop: 24, alignSelf: 'center', alignItems: 'center' },
  expandCollapseBtn: {
    width: 104,
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 12,
  },
  expandCollapseText: { fontSize: 12, color: c.text },
  expandCollapseIcon: { width: 10, height: 10, marginLeft: 4 },
  unbindAllBtnWrapper: { width: 334 },
  btnSizeCommon: { width: 120, height: 40 },
  btnStyle: { width: 100, height: 40, borderRadius: 4 },
  imageBottonStyle: { position: 'absolute', bottom: 40 },
  updownIcon: { width: 10, height: 10 },
  img: { width: 12, height: 12 },
  userpic: { width: 14, height: 14 },
  textStyle: { fontSize: 12, color: '#FFFFFF' },
  actionSheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  borderTopRadius8: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  closeIcon: { position: 'absolute', right: 16, top: 16 },
  width1: { width: 1 },
  bindProductBtn: { width: 210, height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
}));

/** What lies over the head of such a page, under the system's bar. */
export const headStyles = (statusBarHeight: number) => ({
  backPosition: { position: 'absolute', zIndex: 99, left: 0, top: statusBarHeight + 3 } as const,
  backPosition2: { position: 'absolute', zIndex: 99, left: 0, top: statusBarHeight } as const,
  top2: { paddingTop: statusBarHeight, height: 44 + statusBarHeight },
});
