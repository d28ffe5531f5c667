/*
 * Draws a poster with the brand's strip below it as one picture and passes that to WeChat.
 * `sharePoster` logs the use, then draws and sends within `runShare`, which supplies the check
 * whether the result is still wanted. Neither promise is awaited, so the caller learns nothing of
 * the outcome.
 */
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { SharingPage } from '@/common/component/business/billShare/CreditShareData';
import { runShare } from '@/common/component/business/billShare/runShare';
import { DrawnImage, drawPicture } from '@/common/component/display/drawPicture';
import { img } from '@/common/resources/images';
import { wxShareImage4Circle } from '@/common/service/WeChatShare';
import { bs } from '@/common/style/bs';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import type { ReminderPoster } from './reminderPosters';

const MOMENTS = 3;

/** Height of the brand's strip for a width of 1. */
const STRIP = 0.228;

/**
 * The strip is as wide as the poster and takes its height from that width, so its shape is the
 * same below each poster: a width of 780 gives 780 × 0.228 = 177.84.
 */
const PosterPicture = ({ poster: { image, width, height } }: { poster: ReminderPoster }) => (
  <View style={styles.column}>
    <DrawnImage
      source={img[image]}
      resizeMode="cover"
      style={{ ...bs.setWidth(width), ...bs.setHeight(height) }}
    />
    <DrawnImage
      source={img.shareWechatCircleLogo}
      resizeMode="cover"
      style={{ ...bs.setWidth(width), ...bs.setHeight(width * STRIP) }}
    />
  </View>
);

/** Puts a poster, with the brand below it, into the stall's moments. */
export function sharePoster(poster: ReminderPoster, page: SharingPage): void {
  // Logged before the drawing starts, so a share that fails or is given up later is counted as
  // well.
  void reportLog(analyticEvent.CUSTOMER_CREDIT_WX_MOMENT, { id: poster.id });
  // Drawing takes a while, so `isWanted` is asked after it: a share that nobody waits for any more
  // ends silently, neither sent nor reported as failed.
  void runShare(page, async (isWanted) => {
    const picture = await drawPicture(<PosterPicture poster={poster} />, { quality: 1, base64: true });
    if (!isWanted()) return;
    if (picture) await wxShareImage4Circle(MOMENTS, picture, () => undefined);
    else Toast.show('图片生成失败，请重试');
  });
}

const styles = StyleSheet.create({ column: { backgroundColor: '#FFFFFF' } });
