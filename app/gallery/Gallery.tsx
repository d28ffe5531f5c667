/// <reference types="expo/types/metro-require" />

import { type ComponentType, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { LayerHost } from '../common/component/layers/LayerHost';
import { DimPressArea } from '../common/component/press/DimPressArea';
import { bs } from '../common/style/bs';
import { color } from '../common/style/color';

/**
 * What a file in the sections folder must export, under these very names. The cast below checks
 * nothing, so a missing title shows only when the gallery runs.
 */
export interface GallerySection {
  title: string;
  Component: ComponentType;
}

// Every file in the folder is a section; none needs to be listed.
const files = require.context('./sections', false, /\.tsx$/);
/**
 * Calling `files` runs the module, so all sections are loaded along with the gallery, even those
 * nobody opens. The title is React key, tab text and choice in one, so two sections must not share
 * one.
 */
const sections = files
  .keys()
  .map((name) => files(name) as GallerySection)
  .sort((a, b) => a.title.localeCompare(b.title));

/** The pieces of the kit in their states, one group at a time. Only development and test builds hold it. */
export function Gallery() {
  // Undefined when the folder is empty; then there are neither tabs nor a section.
  const [title, setTitle] = useState(sections[0]?.title);
  // Another tab gives another component type, so React unmounts the old section and its state is
  // gone on return.
  const Section = sections.find((section) => section.title === title)?.Component;
  return (
    <View style={styles.page}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
        {sections.map((section) => (
          <DimPressArea key={section.title} style={styles.tab} onPress={() => setTitle(section.title)}>
            <Text style={[styles.tabText, section.title === title && styles.chosen]}>{section.title}</Text>
          </DimPressArea>
        ))}
      </ScrollView>
      <ScrollView style={styles.body} keyboardShouldPersistTaps="handled">
        {Section && <Section />}
      </ScrollView>
      <LayerHost />
    </View>
  );
}

/**
 * A ScrollView grows by default; without the zeros in `tabs` the strip would share the height with
 * the body.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  tabs: { flexGrow: 0, flexShrink: 0, backgroundColor: color.background_white_common },
  tab: { ...bs.setHeight(80), ...bs.setPaddingHorizontal(24), justifyContent: 'center' },
  tabText: { ...bs.setFont(28), color: color.text_subtitle },
  chosen: { color: color.text_green, fontWeight: '700' },
  body: { flex: 1 },
});
