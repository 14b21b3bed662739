/*
 * Builds a page from the section files and runs it as an application of its own, with the texts,
 * store, theme and back key that the components expect. The address is read once at the start, so
 * another section or theme needs a reload. The store is set up before anything is drawn, because
 * sections may dispatch as soon as they are mounted.
 */
import type { ComponentType } from 'react';
import { AppRegistry, ScrollView, Text, View } from 'react-native';
import { modelsOf } from '#/app/features';
import { laterFeatures } from '#/app/laterFeatures';
import { startFeature } from '#/app/startFeature';
import { makeStyles } from '#/components/styles';
import { addTexts, DEFAULT_LANGUAGE } from '#/i18n/i18n';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { OverlayHost } from '#/kit/Portal';
import { ThemeProvider } from '#/kit/theme';
import { createStore } from '#/shell/createStore';
import { setDispatch } from '#/shell/Global';
import { setStore } from '#/shell/store';
import { listenToBrowser } from '../backKey';
import '../fonts';

/**
 * The component library at a glance, for whoever works on it: `npm run dev`, then /gallery/. Each file of
 * `sections` is a section; `?section=Buttons` shows one alone, `?theme=dark` the dark theme.
 */
const files = import.meta.glob<ComponentType>('./sections/*.tsx', { eager: true, import: 'default' });
const only = new URLSearchParams(location.search).get('section');
/**
 * The file's name is the section's name: './sections/Areas.tsx' becomes 'Areas', and
 * `?section=Areas` has to match it exactly, capitals included. An unknown name leaves the page
 * empty.
 */
const sections = Object.entries(files)
  .map(([path, Section]) => ({ name: path.slice('./sections/'.length, -'.tsx'.length), Section }))
  .filter(({ name }) => !only || name === only);

function Gallery() {
  const s = useStyles();
  return (
    <View style={s.page}>
      <ScrollView>
        {sections.map(({ name, Section }) => (
          <View key={name} style={s.section}>
            <Text role="heading" style={s.title}>
              {name}
            </Text>
            <Section />
          </View>
        ))}
      </ScrollView>
      <OverlayHost />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { flex: 1, backgroundColor: c.page },
  section: { paddingBottom: 24 },
  title: { padding: 12, fontSize: 14, lineHeight: 20, color: c.text2 },
}));

addTexts(DEFAULT_LANGUAGE, zh_CN);
/**
 * Takes the models of the start and of the later features together, so a section can dispatch to a
 * later feature without loading it first.
 */
const store = createStore(modelsOf([startFeature, ...laterFeatures]), (error) => console.error(error));
setStore(store);
setDispatch(store.dispatch);
listenToBrowser();

const root = () => (
  <ThemeProvider>
    <Gallery />
  </ThemeProvider>
);
// The registry wants a function that returns the component, hence one more arrow around `root`.
AppRegistry.registerComponent('gallery', () => root);
AppRegistry.runApplication('gallery', { rootTag: document.getElementById('root') });
