import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { CardText } from '@/common/component/business/billShare/ShareCard';
import { DrawnImage } from '@/common/component/display/drawPicture';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface StatisticsShareCardProps {
  stallName: string;
  period: string;
}

/** The picture that a shared summary has in the chat, to be drawn by `drawPicture`. */
export const StatisticsShareCard = ({ stallName, period }: StatisticsShareCardProps) => (
  <View style={styles.card}>
    <LinearGradient
      colors={['#46FFC1', '#4CC8FF']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.band}
    />
    <View style={styles.body}>
      <View style={styles.heading}>
        <DrawnImage source={img.share_icon_green} resizeMode="contain" style={styles.icon} />
        <CardText numberOfLines={2} style={styles.name}>
          {stallName}
        </CardText>
      </View>
      <CardText style={styles.period}>{period}</CardText>
    </View>
    <View style={styles.button}>
      <Text allowFontScaling={false} style={styles.buttonText}>
        点击查看
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { ...bs.setWidth(500), ...bs.setHeight(400), backgroundColor: 'white' },
  band: bs.setHeight(12),
  body: { flex: 1, justifyContent: 'center', ...bs.setPaddingHorizontal(32) },
  heading: bs.rowStartC,
  icon: { ...bs.setSquareImageStyle(64), ...bs.setMarginRight(20) },
  name: { ...bs.setFont(44), flex: 1, fontWeight: 'bold', color: color.text_main_color },
  period: { ...bs.setFont(30), ...bs.setMarginTop(28), color: color.text_subtitle },
  button: { ...bs.rowCenterC, ...bs.setHeight(88), backgroundColor: color.background_green_common },
  buttonText: { ...bs.setFont(34), fontWeight: 'bold', color: 'white' },
});
