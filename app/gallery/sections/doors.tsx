/*
 * Lets a person try the device features by hand: sound, a receipt printer, camera and album
 * pictures, and the network state. Sound and printing are fire-and-forget presses that leave no
 * trace on the screen, while pictures and network state pass through React state and are drawn
 * below their titles. Camera, album and crop all write to the same result, so the newest one
 * replaces what was shown before.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { CropImage } from '@/common/component/display/CropImage';
import { playClip } from '@/platform/clips';
import { network } from '@/platform/network';
import { type PictureResult, pickPictures, takePhoto } from '@/platform/pictures';
import { FONT_SIZE, LocalPrintControl, LocalPrintManage, PRINT_ALIGN } from '@/platform/printers';
import { speak } from '@/platform/speech';
import { printReceipt, Receipt } from '@/printing/Receipt';
import { Specimen } from '../Specimen';

export const title = 'Device';

const { small, middle, big } = FONT_SIZE;
const { left, center, right } = PRINT_ALIGN;

/** Letters of all sizes, a table and both kinds of code. */
async function printSample(): Promise<void> {
  // Each call adds to the receipt in print order, and line feeds are explicit: the title, ten
  // spaces and the ticket number share a line because gotoNextLine comes only after them.
  // printTable takes no size, hence the setFont before each table. Its three arrays go together by
  // column, and the widths add up to 100, as in 33 + 33 + 34.
  const receipt = new Receipt()
    .printText('付款凭证', big, left, true)
    .printText(' '.repeat(10), big)
    .printText('票号：0007', middle, left, true)
    .gotoNextLine()
    .printText('[买家联]', small)
    .gotoNextLine(2)
    .printText('青禾蔬菜商行', big, center, true)
    .gotoNextLine(2)
    .printText('买家：王小明', middle)
    .gotoNextLine()
    .printLine()
    .gotoNextLine()
    .setFont(middle)
    .printTable(['1.上海青', '小计:61.5'], [60, 40], [left, right])
    .gotoNextLine()
    .setFont(small)
    .printTable(['数量:3件', '单价:20', '货款:60'], [33, 33, 34], [left, left, left])
    .gotoNextLine()
    .printLine()
    .gotoNextLine()
    .printQrCode(
      center,
      'https://bill.example/wx/credit?single=1&stallId=1&buyerUid=2&orderNoList=20240510000007',
    )
    .printText('请微信扫码付款', small, center)
    .gotoNextLine(2)
    .printBarCode(center, '0120240510000007')
    .cutPager();
  // Without a printer control the finished receipt is dropped silently and the press has no
  // visible effect.
  if (LocalPrintControl) await printReceipt(receipt, LocalPrintControl);
}

function connectPrinter(): void {
  const stop = LocalPrintManage.findDevices(([device]) => {
    // An empty device list gives undefined here, so the search goes on until a callback brings at
    // least one device.
    if (!device) return;
    // Called before connecting, so that further search results do not start a second connection.
    stop();
    void LocalPrintManage.connect(device.id);
  });
}

export function Component() {
  const [result, setResult] = useState<PictureResult>();
  const [connected, setConnected] = useState(network.current);
  // The effect returns what subscribe returns, which React then runs as the cleanup on unmount.
  useEffect(() => network.subscribe(setConnected), []);
  // Only the first picture is previewed and cropped, even though the album allows three. Any other
  // kind of result leaves this undefined, and its kind is shown as text instead.
  const picture = result?.kind === 'picked' ? result.pictures[0] : undefined;

  const crop = async () => {
    if (!picture) return;
    const options = { path: picture.uri, width: 1500, height: 1200 };
    // A rejected crop becomes undefined, so the previous picture stays on screen.
    const cropped = await CropImage(options).catch(() => undefined);
    // Stored in the same shape as a picked picture, so pressing Crop again works on the cropped
    // one.
    if (cropped) setResult({ kind: 'picked', pictures: [cropped] });
  };
  return (
    <>
      <Specimen name="Sound">
        <BottomButton title="Clip" onPress={() => playClip('num3')} />
        <BottomButton title="Speech" onPress={() => speak('收款二十元')} />
      </Specimen>
      <Specimen name="Printer">
        <BottomButton title="Connect" onPress={connectPrinter} />
        <BottomButton title="Print" onPress={printSample} />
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
