/*
 * Collects form controls in a gallery section, from a complete buyer page down to single inputs
 * and date pickers. The buyer page is the largest sample: a wrapper component decides whether it
 * is open and with which record, and the page leaves through a navigation object that the wrapper
 * supplies. The smaller samples hold their own state where a value has to feed back into the
 * control, and are otherwise static. One picker is rendered only while there is a connection.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BaseFormPage, type FormPageState } from '@/common/component/form/BaseFormPage';
import { DatePicker } from '@/common/component/form/datePicker/DatePicker';
import { Form } from '@/common/component/form/Form';
import { FormCollection } from '@/common/component/form/FormCollection';
import { FormInputItem } from '@/common/component/form/FormInputItem';
import { FormLabelItem } from '@/common/component/form/FormLabelItem';
import { FormRadio } from '@/common/component/form/FormRadio';
import { FormTextInputItem } from '@/common/component/form/FormTextInputItem';
import { FormTitleInputItem } from '@/common/component/form/FormTitleInputItem';
import { MultiLineTextInput } from '@/common/component/form/MultiLineTextInput';
import { ReplenishTimePicker } from '@/common/component/form/ReplenishTimePicker';
import { VRNTextInput } from '@/common/component/form/VRNTextInput';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { FormValidateType as Kind } from '@/core/form/FormManager';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { Specimen } from '../Specimen';
import { useConnection } from '../useConnection';

export const title = 'Forms';

interface Buyer {
  name: string;
  phone: string;
  /**
   * Held as text like the days below, since both are edited in text inputs; the sample record
   * writes '5000', not a number.
   */
  limit: string;
  days: string;
  remark: string;
  address: string;
  isVip: boolean;
}

interface BuyerPageProps extends CallerProps {
  /** The record to edit; a new one when there is none. */
  buyer?: Buyer;
}

const white = color.background_white_common;

/**
 * The last title is much longer than the others, which shows how the collection copes with uneven
 * labels.
 */
const buyerKinds = [
  { title: '普通' },
  { title: '熟客' },
  { title: '批发' },
  { title: '饭店' },
  { title: '其他' },
  { title: '单位食堂配送' },
];

/**
 * Whether a buyer prop is present selects the mode, and it is consulted in three places that must
 * agree: the initial loading flag, the filling of the form after mounting, and the page
 * configuration. The base class supplies the validation, the form name and the change handler used
 * here.
 */
class BuyerPage extends BaseFormPage<BuyerPageProps, Buyer> {
  /**
   * An edit starts as loading because its record is handed over only after mounting; a new buyer
   * has nothing to wait for and starts with false. The props can be read in this initialiser
   * because the base constructor has run by then.
   */
  override state: FormPageState<Buyer> = {
    loading: Boolean(this.props.buyer),
    isValidate: true,
    isChanged: false,
  };

  override componentDidMount() {
    // The base class does its own mounting work first, and only then is the record passed on.
    super.componentDidMount();
    if (this.props.buyer) this._showRecord(this.props.buyer);
  }

  protected override _pageConfig() {
    // With a buyer this is true and the title reads 修改买家; without one it is false and the title
    // reads 新增买家. Saving is configured the same way in both modes.
    const isNetEdit = Boolean(this.props.buyer);
    return {
      title: isNetEdit ? '修改买家' : '新增买家',
      fromName: 'galleryBuyer',
      isNetEdit,
      isNetSave: true,
    };
  }

  protected override _submitOnPress() {
    // The base class validates and collects the values; this override only adds what happens on
    // success. When validation fails, the page stays open and no toast appears.
    const result = super._submitOnPress();
    if (result.isValidate) {
      Toast.show(`已保存${result.values.name}`);
      // Comes after the toast and leaves the page. In this gallery nothing is sent anywhere, so
      // the edited values are gone once it closes.
      this._cleanAndGoBack();
    }
    // Returned for valid and invalid input alike, so the caller gets the same result it would have
    // had from the base method.
    return result;
  }

  /**
   * The name of each field is the key its value is stored under, so name, phone, limit, days,
   * remark, address and isVip have to keep matching the keys of Buyer. Renaming one on either side
   * would separate the record from its input. The form shares the page's formName and reports
   * edits through _onValueChange, which is how the base class learns of them.
   */
  protected override _renderForm() {
    return (
      <Form formName={this.formName} backgroundColor={white} onValueChange={this._onValueChange}>
        <FormTitleInputItem
          name="name"
          title="买家姓名"
          requisite
          placeholder="请输入买家姓名"
          validateType={Kind.buyerName}
          maxLength={24}
          backgroundColor={white}
          backStyle={styles.field}
        />
        <FormTitleInputItem
          name="phone"
          title="电话"
          placeholder="请输入电话号码"
          validateType={Kind.phone}
          backgroundColor={white}
          backStyle={styles.field}
        />
        <FormTitleInputItem
          name="limit"
          title="赊欠额度"
          placeholder="不限"
          afterText="元"
          validateType={Kind.money}
          backgroundColor={white}
          backStyle={styles.field}
        />
        <FormTitleInputItem
          name="days"
          title="赊欠账期"
          placeholder="不限"
          afterText="天"
          validateType={Kind.day}
          backgroundColor={white}
          backStyle={styles.field}
        />
        <FormTitleInputItem
          name="remark"
          title="备注"
          placeholder="请输入备注"
          multiline
          numberOfLines={2}
          validateType={Kind.address}
          backgroundColor={white}
          backStyle={styles.field}
        />
        <FormTextInputItem
          name="address"
          title="地址"
          placeholder="请输入地址"
          multiline
          numberOfLines={2}
          validateType={Kind.address}
          backgroundColor={white}
        />
        <FormCollection
          name="kind"
          title="买家类型"
          validateType={Kind.select}
          data={buyerKinds}
          backgroundColor={white}
        />
        <FormRadio name="isVip" title="贵宾" backgroundColor={white} />
      </Form>
    );
  }
}

const someBuyer: Buyer = {
  name: '王五',
  phone: '13812345678',
  limit: '5000',
  days: '',
  remark: '',
  address: '三号棚 12 档',
  isVip: true,
};

/**
 * Copies the first sample and then overrides four keys, so the credit limit of 5000 still carries
 * over. With phone and address blank and the VIP flag off, it shows how the page handles a
 * sparsely filled record.
 */
const otherBuyer: Buyer = { ...someBuyer, name: '赵六', phone: '', address: '', isVip: false };

function PageSpecimen() {
  // Three cases share this state: undefined shows the buttons, {} opens the page for a new buyer,
  // and { buyer } opens it for editing. The wrapping object is needed because a missing buyer
  // alone could not tell "closed" from "new".
  const [page, setPage] = useState<{ buyer?: Buyer }>();
  // The navigation object has just a dispatch that ignores its action and closes the page, so any
  // navigation counts as going back. Closing unmounts BuyerPage, and the next opening builds its
  // state afresh from the new props.
  if (page) {
    return (
      <View style={styles.page}>
        <BuyerPage buyer={page.buyer} navigation={{ dispatch: () => setPage(undefined) }} />
      </View>
    );
  }
  return (
    <View style={styles.openers}>
      <BottomButton title="新增买家" onPress={() => setPage({})} />
      <BottomButton title="修改王五" onPress={() => setPage({ buyer: someBuyer })} />
      <BottomButton title="修改赵六" onPress={() => setPage({ buyer: otherBuyer })} />
    </View>
  );
}

/**
 * Both inputs are controlled, and their messages are worked out again on every render. The name is
 * accepted up to 20 characters and gets its message from the 21st. The phone starts as 138, which
 * is 3 characters, so its message is visible at once; it disappears at exactly 11 and returns at
 * 12. Only the length is checked, not the digits.
 */
function InputItemSpecimen() {
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('138');
  return (
    <View style={styles.card}>
      <FormInputItem
        title="名称"
        placeholder="请输入商行名称"
        showBorder
        showClose
        length={20}
        textStyle={styles.roomForCounter}
        value={name}
        validMessage={name.length > 20 ? '不得超过20个字' : undefined}
        onChangeText={setName}
      />
      <FormInputItem
        title="电话"
        showBorder
        showClose
        keyboardType="number-pad"
        value={phone}
        validMessage={phone.length === 11 ? undefined : '您输入电话号码有误，请重新输入'}
        onChangeText={setPhone}
      />
    </View>
  );
}

function DateSpecimen() {
  const [date, setDate] = useState<Date>();
  // The lazy initialiser runs once, so the earliest date stays fixed while the component is
  // mounted instead of moving with each render. It lies 3 × 86,400,000 = 259,200,000 milliseconds,
  // or three days, before mounting.
  const [minDate] = useState(() => new Date(Date.now() - 3 * 86_400_000));
  return (
    <DatePicker
      title="收筐时间"
      date={date}
      minDate={minDate}
      minuteInterval={10}
      style={styles.row}
      onDateChange={setDate}
    >
      <Text style={styles.rowText}>{date ? date.toLocaleString('zh-CN') : '当前时间'}</Text>
    </DatePicker>
  );
}

/**
 * The three VRNTextInput samples cover the sizes in the specimen's name; the middle one passes no
 * size. It also receives a number, 1280.5, as its value, where the other inputs here work with
 * strings.
 */
export function Component() {
  // While this is false the replenish picker is not mounted at all, so its specimen shows just the
  // heading; losing the connection later removes the picker along with its state.
  const isConnected = useConnection();
  return (
    <>
      <Specimen name="BaseFormPage with a Form">
        <PageSpecimen />
      </Specimen>
      <Specimen name="FormInputItem">
        <InputItemSpecimen />
      </Specimen>
      <Specimen name="VRNTextInput: small, middle, large">
        <View style={styles.card}>
          <VRNTextInput
            size="small"
            title="类型"
            placeholder="请输入"
            length={4}
            showClose
            validType={Kind.spendType}
          />
          <VRNTextInput
            title="金额"
            keyboardType="decimal-pad"
            value={1280.5}
            showClose
            extraButton={<Text style={styles.unit}>元</Text>}
          />
          <VRNTextInput
            size="large"
            align="left"
            title="说明"
            placeholder="请输入说明"
            length={10}
            showClose
          />
        </View>
      </Specimen>
      <Specimen name="MultiLineTextInput">
        <View style={styles.card}>
          <MultiLineTextInput placeholder="请输入备注" maxLength={200} value="早上六点前送到" />
        </View>
      </Specimen>
      <Specimen name="Read-only fields">
        <View style={styles.readOnly}>
          <FormLabelItem label="买家姓名" value="王五" backgroundColor={white} />
          <FormTextInputItem
            title="电话"
            forbidEdit
            value="13812345678"
            notes="电话号码不能修改"
            backgroundColor={white}
          />
        </View>
      </Specimen>
      <Specimen name="Text on the right, full width">
        <FormTextInputItem
          title="单价"
          textRightAlign
          isFullWidth
          placeholder="请输入单价"
          afterText="元/斤"
          validateType={Kind.moneyPrice}
        />
      </Specimen>
      <Specimen name="DatePicker">
        <DateSpecimen />
      </Specimen>
      <Specimen name="ReplenishTimePicker, as far as the backend allows">
        {isConnected && <ReplenishTimePicker cellTitle="入账时间" />}
      </Specimen>
    </>
  );
}

/**
 * For the gaps, the bare number is taken out of the object that setHeight returns, so spacing goes
 * through the same helper as the other sizes. The page style gives the embedded buyer page a fixed
 * height, since it sits among other specimens and not on a screen of its own. The right padding of
 * 128 keeps the typed name clear of what is drawn at the input's end.
 */
const styles = StyleSheet.create({
  page: bs.setHeight(1400),
  openers: { ...bs.setPaddingHorizontal(32), gap: bs.setHeight(16).height },
  field: bs.setPaddingTop(24),
  card: { ...bs.setPadding(32), gap: bs.setHeight(24).height, backgroundColor: white },
  readOnly: { ...bs.setPaddingVertical(16), backgroundColor: white },
  unit: { ...bs.setFont(32), ...bs.setMarginRight(16) },
  roomForCounter: bs.setPaddingRight(128),
  row: {
    ...bs.setHeight(110),
    ...bs.setPaddingHorizontal(32),
    justifyContent: 'center',
    backgroundColor: white,
  },
  rowText: bs.setFont(32),
});
