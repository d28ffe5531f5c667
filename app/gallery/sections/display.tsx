/*
 * Shows display components side by side in a gallery section, with fixed sample data and just
 * enough state to make the interactive ones respond. Small helper components hold that state, so a
 * tap in one specimen re-renders that helper and not the whole section. Most other presses simply
 * raise a toast, which proves that the handler was reached. Dialogs take a separate path: a
 * function builds an opener from dialog props, and the opener hands the element to Modal.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { NewContactMenu } from '@/common/component/business/contacts/NewContactMenu';
import { Carousel } from '@/common/component/display/Carousel';
import { DividerLine } from '@/common/component/display/DividerLine';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { FilterButton } from '@/common/component/display/FilterButton';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { ThemedButton } from '@/common/component/display/ThemedButton';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel, GoodsLevelLabel } from '@/common/component/labels/GoodsLabel';
import {
  BasketLabel,
  GoodsAttrName,
  GoodsSaleLabel,
  PackageSpecs,
  SupplierBatchCarNo,
} from '@/common/component/labels/GoodsLabels';
import { BasketFlag, IncludeTrade, ReplenishFlag } from '@/common/component/labels/LineFlag';
import { ShowDisabledTitle } from '@/common/component/managetitle/ShowDisabledTitle';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { VRNDialog, type VRNDialogProps } from '@/common/component/presets/VRNDialog';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Divide as HairlineDivide } from '@/common/component/rows/Divide';
import { Item, OrderItem } from '@/common/component/rows/ListItems';
import { Arrow, type ArrowProps } from '@/common/component/tabbar/Arrow';
import { EmptyState } from '@/common/component/texts/EmptyState';
import {
  ImportantText,
  LabelText,
  SubTitleText,
  TagText,
  TimeText,
  TitleText,
} from '@/common/component/texts/ListTexts';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Openers } from '../Openers';
import { Specimen } from '../Specimen';

export const title = 'Display pieces';

/**
 * Months count from zero in this constructor, so 2 means March: the value is 5 March 2024, 14:07
 * in the device's own time zone. The single-digit day, hour-minute mix and month make missing zero
 * padding easy to spot. getTime turns it into epoch milliseconds, which both TimeText and the
 * sample order receive.
 */
const time = new Date(2024, 2, 5, 14, 7).getTime();
/**
 * The prop is optional, so NonNullable removes undefined from its type and the list can hold only
 * real arrow types. Each entry is also the React key of its Arrow, so none may appear twice.
 */
const arrows: NonNullable<ArrowProps['type']>[] = [
  'grayRight',
  'grayUp',
  'grayDown',
  'greenRight',
  'greenUp',
  'greenDown',
];
/**
 * String values, in contrast to the numeric ones in the next list. The menus' onSelect handlers
 * wrap what they receive in a template string, so either type can go to the toast.
 */
const units = [
  { value: 'jian', title: '件' },
  { value: 'jin', title: '斤' },
  { value: 'gongjin', title: '公斤' },
];
/**
 * The values run 2, 3, 1 and so differ from the positions in the list, which makes it visible
 * whether a menu reports an item's value or its index.
 */
const actions = [
  { value: 2, title: '盘点' },
  { value: 3, title: '报损' },
  { value: 1, title: '停售' },
];
/**
 * Base record for both sample rows. Each row spreads it into a new object and puts its own keys
 * after the spread, so the shared record is never changed. The second row replaces the buyer, sets
 * creditAmount from 300 to 0 and statusWatermark from 3 to 1, and adds orderType 5; the number,
 * time, sale amount and goods names stay the same.
 */
const order = {
  todayNo: 7,
  createTime: time,
  buyerName: '王建国',
  orderSaleAmount: 1280.5,
  creditAmount: 300,
  statusWatermark: 3,
  attrNameList: ['大白菜', '红富士苹果', '本地黄瓜', '青椒'],
};

/**
 * Gives the small pieces a common white strip that wraps, so a specimen with many labels continues
 * on a further line instead of running off the side.
 */
function Row({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

/**
 * One boolean drives the switch, the first check box and the filter button, so they must change
 * together whichever is pressed. SwitchImage hands the new value straight to setOn, while the
 * other two invert the value of the current render: from the initial true, a tap on the check box
 * stores false and all three redraw as off. The disabled check box is fixed as checked and stays
 * outside this state.
 */
function Switches() {
  const [on, setOn] = useState(true);
  return (
    <Row>
      <SwitchImage value={on} valueChange={setOn} />
      <SquareCheckBox isCheck={on} onPress={() => setOn(!on)} />
      <SquareCheckBox isCheck disabled />
      <FilterButton active={on} onPress={() => setOn(!on)} />
    </Row>
  );
}

/**
 * The check mark is read from the model, so the parent has to own it: a click flips the state, and
 * the next render builds a new model with the new value. The second row hides its check box and
 * therefore needs neither state nor a handler.
 */
function Orders() {
  const [checked, setChecked] = useState(false);
  return (
    <>
      <OrderItem model={{ ...order, checked }} onCheckBoxClick={() => setChecked(!checked)} />
      <DividerLine />
      <OrderItem
        showCheckBox={false}
        model={{ ...order, orderType: 5, statusWatermark: 1, creditAmount: 0, buyerName: '李秀英' }}
      />
    </>
  );
}

/**
 * Shared by the three ThemedButton samples, which differ in theme and not in what a press does.
 */
const press = () => Toast.show('已点击');

/**
 * Takes the dialog's props and returns the handler that opens it, so calling this while rendering
 * only prepares an opener and shows nothing. The props are spread last and can replace any
 * default, including visible and the handlers; a key passed as undefined replaces its default too.
 * Unless overridden, the mask, cancel, confirm and clean events all go to Modal.hidden, so
 * confirming the sample deletion removes no data.
 */
const openDialog = (props: VRNDialogProps) => () =>
  Modal.showContent(
    <VRNDialog
      visible
      clickMask={Modal.hidden}
      pressCancel={Modal.hidden}
      pressConfirm={Modal.hidden}
      cleanEvent={Modal.hidden}
      {...props}
    />,
    { isCustomContent: true },
  );

/**
 * The tapped name is kept outside the Carousel and printed below it, so a tap can be checked even
 * after the slides have moved on. Tapping the second slide stores 香蕉 and the label reads "已点击 香蕉";
 * before the first tap no name follows the words.
 */
function Slides() {
  const [tapped, setTapped] = useState('');
  return (
    <>
      <Carousel
        items={['苹果', '香蕉', '草莓']}
        interval={5000}
        style={styles.slides}
        renderItem={(name) => (
          <DimPressArea style={styles.slide} onPress={() => setTapped(name)}>
            <TitleText>{name}</TitleText>
          </DimPressArea>
        )}
      />
      <LabelText>已点击 {tapped}</LabelText>
    </>
  );
}

/**
 * Lays the specimens out from plain texts to full-height empty states. The four PopoverMenu
 * samples vary one thing or more each: the first uses the default look with a minimum width, the
 * second the white theme with a fixed item width, the third a right placement, and the fourth
 * opens on a long press and reports through onItemPress instead of onSelect.
 */
export function Component() {
  // Goods kind 1 is written out separately from the mapped kinds 2, 3, 5 and 7 because it is the
  // one GoodsLabel kind that gets a packWeight here. The openDialog calls below run on every
  // render and merely create new openers.
  return (
    <>
      <Specimen name="Texts">
        <View style={styles.block}>
          <TitleText>西红柿</TitleText>
          <TitleText bold={false}>西红柿</TitleText>
          <SubTitleText>普罗旺斯，一级</SubTitleText>
          <LabelText>库存</LabelText>
          <LabelText them="gary">已停售</LabelText>
          <ImportantText>1280.50元</ImportantText>
          <TimeText label="开单时间：" time={time} />
        </View>
        <Row>
          <TagText backgroundColor={color.background_green_common}>自营</TagText>
          <TagText backgroundColor={color.text_importantAmount}>代卖</TagText>
          {arrows.map((type) => (
            <Arrow key={type} type={type} />
          ))}
        </Row>
      </Specimen>
      <Specimen name="Switch, check boxes, filter">
        <Switches />
      </Specimen>
      <Specimen name="ThemedButton">
        <Row>
          <ThemedButton theme="green" caption="添加" style={styles.button} onPress={press} />
          <ThemedButton theme="light" caption="添加" style={styles.button} onPress={press} />
          <ThemedButton theme="borderGreen" caption="使用" style={styles.button} onPress={press} />
        </Row>
      </Specimen>
      <Specimen name="Goods labels">
        <Row>
          <GoodsLabel goodsKindType={1} packWeight={20} />
          {[2, 3, 5, 7].map((kind) => (
            <GoodsLabel key={kind} goodsKindType={kind} />
          ))}
          <GoodsLevelLabel />
          <BasketLabel basketName="大筐" />
        </Row>
        <Row>
          <GoodsLabel goodsKindType={1} packWeight={20} size="big" />
          <GoodsLabel goodsKindType={1} packWeight={20} disable />
          <GoodsLabel goodsKindType={7} disable />
        </Row>
        <View style={styles.block}>
          <CornerRibbon text="停用" />
          <TitleText>西红柿</TitleText>
        </View>
        <Row>
          <GoodsAttrName attrName="红富士苹果" />
          <PackageSpecs
            model={{ goodsKindType: 1, packWeight: 20, productWeightUnit: '斤', productNumberUnit: '件' }}
          />
          <SupplierBatchCarNo model={{ supplierName: '老周', batchCarNo: 7 }} />
          <GoodsSaleLabel data={{}} />
        </Row>
        <Row>
          <IncludeTrade visible />
          <BasketFlag visible />
          <ReplenishFlag visible />
        </Row>
      </Specimen>
      <Specimen name="PopoverMenu">
        <Row>
          <PopoverMenu data={units} minWidth={300} onSelect={(value) => Toast.show(`${value}`)}>
            <Text style={styles.anchor}>单位</Text>
          </PopoverMenu>
          <PopoverMenu
            data={actions}
            theme="white"
            veritalModel
            itemWidth={240}
            onSelect={(value) => Toast.show(`${value}`)}
          >
            <Text style={styles.anchor}>白色</Text>
          </PopoverMenu>
          <PopoverMenu
            data={actions}
            veritalModel
            placement="right"
            onSelect={(value) => Toast.show(`${value}`)}
          >
            <Text style={styles.anchor}>更多</Text>
          </PopoverMenu>
          <PopoverMenu
            data={units}
            trigger="onLongPress"
            placement="auto"
            onItemPress={() => Toast.show('按住打开')}
          >
            <Text style={styles.anchor}>长按</Text>
          </PopoverMenu>
          <NewContactMenu
            title="添加新货主"
            add={() => Toast.show('表单')}
            addFromContacts={() => Toast.show('通讯录')}
          />
        </Row>
      </Specimen>
      <Specimen name="Item">
        <Item arrow onClick={() => Toast.show('营业时间')} extra={<LabelText>06:00</LabelText>}>
          营业时间
        </Item>
        <HairlineDivide />
        <Item subTitle="打印机未连接" extra={<SwitchImage />}>
          自动打印
        </Item>
      </Specimen>
      <Specimen name="OrderItem">
        <Orders />
      </Specimen>
      <Specimen name="ShowDisabledTitle">
        <View style={styles.title}>
          <ShowDisabledTitle type="PRODUCT" />
        </View>
      </Specimen>
      <Specimen name="VRNDialog">
        <Openers
          actions={{
            'Two buttons': openDialog({
              header: '删除货品',
              subHeader: '删除后不可恢复',
              content: '确定删除红富士苹果吗？',
              contentAlign: 'center',
              cancelText: '取消',
              confirmText: '删除',
            }),
            'One button': openDialog({
              header: '提示',
              content: '该货品已停售，请先在货品管理中启用。',
              type: 'message',
              messageText: '知道了',
              showCleanButton: true,
            }),
          }}
        />
      </Specimen>
      <Specimen name="Carousel">
        <Slides />
      </Specimen>
      <Specimen name="EmptyState, EmptyPage">
        <View style={styles.empty}>
          <EmptyState />
        </View>
        <View style={styles.empty}>
          <EmptyPage />
        </View>
      </Specimen>
    </>
  );
}

/**
 * The gap values 4 and 12 are plain numbers and skip the bs helpers, so any conversion those
 * helpers apply does not reach them. The slide style uses flex 1 to fill the carousel's fixed
 * height, which makes the whole slide pressable and not just its text. Each empty state gets its
 * own box with a height of 720, giving it room to position its content.
 */
const styles = StyleSheet.create({
  block: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    gap: 4,
    backgroundColor: color.background_white_common,
  },
  row: {
    ...bs.rowStartC,
    flexWrap: 'wrap',
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    gap: 12,
    backgroundColor: color.background_white_common,
  },
  button: { ...bs.setWidth(200), ...bs.setHeight(72) },
  anchor: { ...bs.setFont(32), ...bs.setPadding(12), color: color.text_green },
  title: { ...bs.setHeight(110), ...bs.columnCenterC, backgroundColor: color.background_white_common },
  slides: { ...bs.setHeight(160), backgroundColor: color.background_green_light },
  slide: { flex: 1, ...bs.rowCenterC },
  empty: { ...bs.setHeight(720), backgroundColor: color.background_white_common },
});
