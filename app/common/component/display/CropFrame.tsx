/*
 * Shows a photo in a cropper with a cancel and a crop button below it. Moving and zooming feed
 * `place` and `zoom` back into the cropper, while the part inside the frame is kept aside in
 * pixels of the photo. Nothing goes to the caller until the crop button is pressed, and closing
 * the screen is left to the two callbacks.
 */
import { useState } from 'react';
import Cropper from 'react-easy-crop';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import type { PicturePart } from '@/platform/pictures/drawPart';
import { DimPressArea } from '../press/DimPressArea';

interface CropFrameProps {
  path: string;
  /** Width of the frame, divided by its height. */
  aspect: number;
  /**
   * Also called when the photo can't be loaded, so a broken path ends like a press on cancel.
   */
  onCancel: () => void;
  onCrop: (part: PicturePart) => void;
}

/** For browsers: a photo that is moved and zoomed behind a frame. */
export function CropFrame({ path, aspect, onCancel, onCrop }: CropFrameProps) {
  // The cropper is controlled: without these two states written back on each change, the photo
  // would not move or zoom.
  const [place, setPlace] = useState({ x: 0, y: 0 });
  const [zoom, setZoom] = useState(1);
  // None until the photo is there.
  const [part, setPart] = useState<PicturePart>();
  return (
    <View accessibilityViewIsModal style={styles.screen}>
      <View style={styles.photo}>
        <Cropper
          image={path}
          aspect={aspect}
          crop={place}
          zoom={zoom}
          maxZoom={4}
          mediaProps={{ onError: onCancel }}
          onCropChange={setPlace}
          onZoomChange={setZoom}
          onCropComplete={(_percent, pixels) => setPart(pixels)}
        />
      </View>
      <View style={styles.buttons}>
        <DimPressArea accessibilityRole="button" style={styles.button} onPress={onCancel}>
          <Text style={styles.text}>取消</Text>
        </DimPressArea>
        <DimPressArea
          accessibilityRole="button"
          disabled={!part}
          style={styles.button}
          onPress={() => part && onCrop(part)}
        >
          <Text style={[styles.text, styles.crop]}>裁剪</Text>
        </DimPressArea>
      </View>
    </View>
  );
}

/**
 * The buttons take the bar's full height of 112 units, so a press beside the caption still counts.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: '#000000', paddingTop: safeArea.top },
  photo: { flex: 1 },
  buttons: { ...bs.rowSbC, ...bs.setHeight(112), marginBottom: safeArea.bottom },
  button: { height: '100%', justifyContent: 'center', ...bs.setPaddingHorizontal(48) },
  text: { ...bs.setFont(34), color: '#ffffff' },
  crop: { ...bs.setBold(700), color: color.lightGreen01B755 },
});
