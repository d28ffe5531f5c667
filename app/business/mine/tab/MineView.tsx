/*
 * Draws the tab from its props alone: a coloured header with the stall, a row of cards half over
 * that colour, the list of entries and the service button. It decides nothing about permissions or
 * editions; an empty card list or a missing editTitle simply leaves that part out. The same
 * content is used on pads and phones, which differ in scrolling and in where the service button
 * stands.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { HOME_BAND } from '@/business/home/parts/homeBand';
import { getFontByTextLength } from '@/common/component/button/KFButton/getFontByTextLength';
import { KFButton } from '@/common/component/button/KFButton/KFButton';
import { CardButton } from '@/common/component/button/VRNButton';
import { Band } from '@/common/component/page/Band';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { isPad } from '@/platform/flags';
import { MineRow } from '../MineRow';
import { RowGroup } from '../RowGroup';
import type { MineCard, MineEntry } from './mineEntries';

/**
 * Cards and entries are handed back whole in the callbacks, so the view needn't know what they
 * open.
 */
interface MineViewProps {
  /** The stall's name. */
  title: string;
  phone: string;
  /**
   * With an empty list the coloured strip behind the cards goes too, so no bare band is left under
   * the header.
   */
  cards: readonly MineCard[];
  /**
   * The key of an entry identifies its row and is compared with newEntry, so it must be unique.
   */
  entries: readonly MineEntry[];
  /** Carries a dot. */
  newEntry?: MineEntry['key'];
  openCard: (card: MineCard) => void;
  openEntry: (entry: MineEntry) => void;
  /** Without it the name can't be changed here. */
  editTitle?: () => void;
}

/**
 * The font follows the length of the name, and a name that is still too long is cut to one line.
 * The title may shrink, so the pencil beside it keeps its place. The pencil's hitSlop widens the
 * area that takes a press beyond the small picture.
 */
function StallHeader({ title, phone, editTitle }: Pick<MineViewProps, 'title' | 'phone' | 'editTitle'>) {
  return (
    <Band colors={HOME_BAND} style={styles.header}>
      <Image source={img.iconStallAvatarGreen} style={styles.avatar} />
      <View style={styles.stall}>
        <View style={styles.titleLine}>
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={[styles.title, bs.setFont(getFontByTextLength(title))]}
          >
            {title}
          </Text>
          {editTitle && (
            <DimPressArea
              accessibilityRole="button"
              accessibilityLabel="修改商行名称"
              hitSlop={12}
              style={styles.edit}
              onPress={editTitle}
            >
              <Image source={img.iconEditWhite} style={styles.pencil} />
            </DimPressArea>
          )}
        </View>
        <Text style={styles.phone}>{phone}</Text>
      </View>
    </Band>
  );
}

/** The cards lie half on the header's ground and half on the page's. */
const Cards = ({ cards, openCard }: Pick<MineViewProps, 'cards' | 'openCard'>) => (
  <View>
    <Band colors={HOME_BAND} style={styles.cardsBand} />
    <View style={styles.cards}>
      {cards.map((card) => (
        <View key={card.desc} style={styles.cardPlace}>
          <CardButton
            title={card.desc}
            icon={card.moduleIcon}
            iconType="custom"
            imageSize={CARD_ICON}
            space={16}
            titleColor={color.text_normal_black}
            style={styles.card}
            onPress={() => openCard(card)}
          />
        </View>
      ))}
    </View>
  </View>
);

export function MineView({
  title,
  phone,
  cards,
  entries,
  newEntry,
  openCard,
  openEntry,
  editTitle,
}: MineViewProps) {
  // Built once for both layouts, so a change to the header, cards or list reaches pads and phones
  // alike.
  const content = (
    <>
      <StallHeader title={title} phone={phone} editTitle={editTitle} />
      {cards.length > 0 && <Cards cards={cards} openCard={openCard} />}
      <RowGroup style={styles.list}>
        {entries.map((entry) => (
          <MineRow
            key={entry.key}
            title={entry.desc}
            note={entry.subText}
            isNew={entry.key === newEntry}
            onPress={() => openEntry(entry)}
          />
        ))}
      </RowGroup>
    </>
  );
  // On a pad everything scrolls and the service button is the last thing in the flow, so it can't
  // cover the entries.
  if (isPad) {
    return (
      <ScrollView bounces={false} style={styles.page}>
        {content}
        <View style={styles.serviceRow}>
          <KFButton />
        </View>
      </ScrollView>
    );
  }
  // Here nothing scrolls: the button floats at the right edge, above the bottom, and takes no room
  // from the list. A longer list of entries would have to fit the height of the screen.
  return (
    <View style={styles.page}>
      {content}
      <View style={styles.service}>
        <KFButton />
      </View>
    </View>
  );
}

/**
 * Kept outside the component so that each render passes the same object. Cards stands above it in
 * the file but reads it when rendering, after the module has been evaluated.
 */
const CARD_ICON = { width: 64, height: 64 };

/**
 * The header adds the safe area to its own scaled space: an inset of 47 and a scaled height of 20
 * give a padding of 67. The avatar's radius of 56 is half of 112, which makes a circle. Cards have
 * 12 of padding outside and 12 in each place, so they begin 24 from the edge, in line with the
 * list's margin, and stand 24 apart. cardsBand takes half the height of the cards and is absolute,
 * so it adds no height itself.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  header: {
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingBottom(32),
    paddingTop: safeArea.top + bs.setHeight(40).height,
  },
  avatar: { ...bs.setSquareImageStyle(112), ...bs.setBorderRadius(56) },
  stall: { ...bs.setMarginLeft(24), flex: 1 },
  titleLine: bs.rowStartC,
  title: { flexShrink: 1, fontWeight: '700', color: 'white' },
  edit: bs.setMarginLeft(16),
  pencil: bs.setSquareImageStyle(36),
  phone: { ...bs.setMarginTop(12), ...bs.setFont(28), color: 'white' },
  cardsBand: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  cards: { ...bs.setPaddingHorizontal(12), flexDirection: 'row' },
  cardPlace: { ...bs.setPaddingHorizontal(12), flex: 1 },
  card: { ...bs.setHeight(176), ...bs.setBorderRadius(16), backgroundColor: color.background_white_common },
  list: {
    ...bs.setMarginHorizontal(24),
    ...bs.setMarginTop(24),
    ...bs.setBorderRadius(16),
    overflow: 'hidden',
  },
  service: { ...bs.setBottom(130), position: 'absolute', right: 0 },
  serviceRow: { ...bs.setMarginTop(24), alignItems: 'flex-end' },
});
