import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseInputItem } from '@/common/component/form/BaseInputItem';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The remark of a form, which is written in a dialog. */
export class RemarkCell extends BaseInputItem {
  private readonly change = (remark: string): void => this._onChange(remark);

  override render(): ReactNode {
    return (
      <View style={[styles.cell, this.props.backStyle]}>
        <RemarkModal
          itemStyle={1}
          hideImg
          remarkMaxLength={this.validatorCheck.maxLength}
          batchRemark={this.state.value}
          onChange={this.change}
        />
        {this._renderValidateMessage()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cell: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
});
