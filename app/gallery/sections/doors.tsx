import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { BottomButton } from '../../common/component/button/VRNButton';
import { CropImage } from '../../common/component/display/CropImage';
import { playClip } from '../../platform/clips';
import { network } from '../../platform/network';
import { type PictureResult, pickPictures, takePhoto } from '../../platform/pictures';
import { speak } from '../../platform/speech';
import { Specimen } from '../Specimen';

export const title = 'Device';

export function Component() {
  const [result, setResult] = useState<PictureResult>();
  const [connected, setConnected] = useState(network.current);
  useEffect(() => network.subscribe(setConnected), []);
  const picture = result?.kind === 'picked' ? result.pictures[0] : undefined;

  const crop = async () => {
    if (!picture) return;
    const options = { path: picture.uri, width: 1500, height: 1200 };
    const cropped = await CropImage(options).catch(() => undefined);
    if (cropped) setResult({ kind: 'picked', pictures: [cropped] });
  };
  return (
    <>
      <Specimen name="Sound">
        <BottomButton title="Clip" onPress={() => playClip('num3')} />
        <BottomButton title="Speech" onPress={() => speak('收款二十元')} />
      </Specimen>
      <Specimen name="Pictures">
        <BottomButton title="Camera" onPress={async () => setResult(await takePhoto())} />
        <BottomButton title="Album" onPress={async () => setResult(await pickPictures({ limit: 3 }))} />
        <BottomButton title="Crop" onPress={crop} />
        <Text>{picture ? `${picture.fileName} ${picture.width} × ${picture.height}` : result?.kind}</Text>
        {picture && <Image source={picture} style={styles.picture} />}
      </Specimen>
      <Specimen name="Network">
        <Text>{connected ? 'connected' : 'not connected'}</Text>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: 150, height: 120, resizeMode: 'contain' } });
