/*
 * Lays a mask over the whole window and decides who takes the taps on it. With fixArea the mask
 * takes them all and the content gets none. Otherwise a layer that makes way for the keyboard
 * holds the content, which either handles the taps beside itself or is centred in a press area
 * here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { KeyboardAwareLayer } from './KeyboardAwareLayer';
import type { ModalModel } from './ModalModel';
import { modalLayer } from './modalLayer';

interface ContainerProps {
  model?: ModalModel;
  children: ReactNode;
}

/** The full-screen mask under a modal's content. */
export function Container({ model = {}, children }: ContainerProps) {
  const { maskClosable = false, isCustomContent = false, extraScrollHeight = 256 } = model;
  // Later entries win, so maskStyle can override the position as well as the background.
  const mask = [
    styles.mask,
    { backgroundColor: model.maskBackground ?? color.background_modal },
    model.maskStyle,
  ];

  // Closing needs both flags here: with maskClosable alone, a tap does nothing.
  if (model.fixArea) {
    return (
      <DimPressArea
        activeOpacity={1}
        style={mask}
        onPress={isCustomContent && maskClosable ? modalLayer.hidden : undefined}
      >
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          {children}
        </View>
      </DimPressArea>
    );
  }

  // scrollProps comes last, so a style in it replaces the whole mask style instead of adding to
  // it.
  return (
    <KeyboardAwareLayer
      accessibilityViewIsModal
      style={mask}
      extraHeight={extraScrollHeight * sz.unitWidth}
      {...model.scrollProps}
    >
      {isCustomContent ? (
        children
      ) : (
        <MaskPressArea style={styles.centred} onPress={maskClosable ? modalLayer.hidden : undefined}>
          <PressBarrier>{children}</PressBarrier>
        </MaskPressArea>
      )}
    </KeyboardAwareLayer>
  );
}

const styles = StyleSheet.create({
  mask: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  centred: { width: sz.screenWidth, height: sz.screenHeight, ...bs.columnCenterC },
});
