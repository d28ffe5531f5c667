/*
 * Frames a settings screen: a page with a title and a way back, around a light grey body that
 * holds the children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';

interface SettingPageProps {
  title: string;
  children: ReactNode;
}

export const SettingPage = ({ title, children }: SettingPageProps) => (
  <PageContainer title={title} leftItem={{ layout: 'back' }}>
    <View style={styles.body}>{children}</View>
  </PageContainer>
);

/**
 * With flex: 1 the grey fills the page even if the children are few.
 */
const styles = StyleSheet.create({ body: { flex: 1, backgroundColor: '#F5F5F5' } });
