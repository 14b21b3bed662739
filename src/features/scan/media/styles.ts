/*
 * Holds the looks of the capture screen and of the review that follows it. Bars and watermark are
 * placed absolutely, so they lie over the picture and take no room from it. The ring is 72 wide
 * with a border of 4, which leaves 64 inside and so a gap of 4 around a centred disc of 56.
 */
import { makeStyles } from '#/components/styles';

const WHITE = '#FFFFFF';
const RED = '#FF3B30';
/**
 * With all four edges pinned, an element takes the size of its parent and needs no width or
 * height. `as const` keeps `position` the literal that the style type asks for; as a plain string
 * it wouldn't fit.
 */
const FILL = { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 } as const;

/** Lies on the camera's picture, whatever the theme. */
export const useCaptureStyles = makeStyles(() => ({
  screen: { flex: 1, backgroundColor: '#000000' },
  topBar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10, paddingHorizontal: 12 },
  close: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  closeSign: { fontSize: 26, lineHeight: 32, color: WHITE },

  bottomBar: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', gap: 12 },
  timer: { fontSize: 16, lineHeight: 24, color: WHITE, fontVariant: ['tabular-nums'] },
  tip: { fontSize: 14, lineHeight: 20, color: WHITE },
  ring: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 36,
    borderColor: WHITE,
  },
  disc: { width: 56, height: 56, borderRadius: 28, backgroundColor: RED },
  square: { width: 30, height: 30, borderRadius: 6, backgroundColor: RED },
  off: { opacity: 0.4 },

  watermark: { position: 'absolute', left: 24, right: 24, bottom: 148 },
  watermarkLine: {
    fontSize: 14,
    lineHeight: 20,
    color: WHITE,
    textShadowColor: 'rgba(0,0,0,0.65)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },

  review: FILL,
  stage: { flex: 1, overflow: 'hidden' },
  fill: FILL,
  reviewBar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    paddingTop: 20,
    backgroundColor: '#000000',
  },
  pill: {
    minWidth: 120,
    minHeight: 48,
    paddingHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'rgba(255,255,255,0.25)',
  },
  use: { backgroundColor: RED },
  pillText: { fontSize: 16, lineHeight: 24, color: WHITE },
  choices: { flexDirection: 'row', justifyContent: 'center', gap: 16, marginTop: 24 },
}));
