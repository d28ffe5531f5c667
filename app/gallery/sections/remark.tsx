/*
 * Shows two remark editors and a button for the remark dialog. The first editor reports text and
 * picture paths, which are kept here, passed back as props and printed below it; the second deals
 * with text alone.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { showRemarkModifyDialog } from '@/common/component/form/remark/showRemarkModifyDialog';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Openers } from '../Openers';
import { Specimen } from '../Specimen';
import { useConnection } from '../useConnection';

export const title = 'Remark and pictures';

export function Component() {
  // A hook, so it has to run on each render, before and outside any condition.
  useConnection();
  const [remark, setRemark] = useState('');
  const [imgs, setImgs] = useState<string[]>([]);
  // Separate from the first remark, so editing one card leaves the other unchanged.
  const [batchRemark, setBatchRemark] = useState('');
  return (
    <>
      <Specimen name="RemarkModal, itemStyle 1">
        <View style={styles.card}>
          <RemarkModal
            itemStyle={1}
            title="订单备注"
            batchRemark={remark}
            imgs={imgs}
            remarkMaxLength={200}
            onChange={(text, paths = []) => {
              // Text and paths are stored together. If the editor reports no paths, the default
              // empty array applies and the stored pictures are cleared, not kept.
              setRemark(text);
              setImgs(paths);
            }}
          />
        </View>
      </Specimen>
      <Specimen name="RemarkModal">
        <View style={styles.compactCard}>
          <RemarkModal batchRemark={batchRemark} onChange={setBatchRemark} />
        </View>
      </Specimen>
      <Text testID="paths" style={styles.paths}>
        {imgs.join('\n')}
      </Text>
      <Openers
        actions={{
          // No callback is passed, so the text entered in the dialog does not reach the state
          // here.
          showRemarkModifyDialog: () =>
            showRemarkModifyDialog({ title: '单品备注', hideImg: true, remarkMaxLength: 80 }),
        }}
      />
    </>
  );
}

/**
 * The paths text puts one path on each line and is empty while there are no pictures.
 */
const styles = StyleSheet.create({
  card: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
  compactCard: { backgroundColor: color.background_white_common },
  paths: { ...bs.setFont(24), ...bs.setPaddingHorizontal(32), color: color.text_subtitle },
});
