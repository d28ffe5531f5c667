import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import type { ApiFailure } from '@/core/http/ApiResult';
import { AllLoadedView } from './AllLoadedView';
import { WaitingView } from './WaitingView';

interface PagesEndProps {
  isLoading: boolean;
  /** Why the last load brought nothing; the page says it. */
  refusal?: ApiFailure;
}

/**
 * Stands under the rows of a list whose owner loads it page by page. It is always as high: lists take each change of
 * their height for new rows, and ask for the next page.
 */
export function PagesEnd({ isLoading, refusal }: PagesEndProps) {
  if (isLoading) return <WaitingView />;
  return refusal ? <View style={styles.unknown} /> : <AllLoadedView />;
}

const styles = StyleSheet.create({ unknown: bs.setHeight(96) });
