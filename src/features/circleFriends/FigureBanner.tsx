/*
 * Lays a row of labelled figures, with thin lines between them, over a picture that fills the
 * banner. The picture sits in an absolute layer that screen readers skip, so only the children and
 * the figures give the banner its height.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';

interface Props {
  ground: PictureSource;
  /**
   * Labels double as React keys, so they must differ within one banner. An undefined figure shows
   * as "--", while 0 still shows as 0.
   */
  figures: ReadonlyArray<readonly [label: string, figure: string | number | undefined]>;
  /** Stands above the figures. */
  children?: ReactNode;
}

/** What came of a circle friend, side by side in white on the circle's own ground. */
export function FigureBanner({ ground, figures, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.banner}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Picture source={ground} style={s.ground} />
      </View>
      {children}
      <View style={s.figures}>
        {figures.map(([label, figure], at) => (
          <Fragment key={label}>
            {at > 0 && <View style={s.lineStyle} />}
            <View style={s.column}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={s.figure}>
                {figure ?? '--'}
              </Text>
              <Text style={s.label}>{label}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts off whatever part of the picture is taller than the content.
 */
const useStyles = makeStyles((c) => ({
  banner: { gap: 12, paddingVertical: 20, overflow: 'hidden' },
  ground: { width: '100%' },
  figures: { flexDirection: 'row', alignItems: 'center' },
  lineStyle: { width: 1, height: 32, backgroundColor: '#FF816B' },
  column: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 8 },
  figure: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.onAction },
  label: { fontSize: 12, lineHeight: 18, color: c.onAction, textAlign: 'center' },
}));
