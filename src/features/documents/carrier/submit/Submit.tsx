/*
 * Shows the form for a carrier document and files it. Texts, choices and photos are separate
 * states: `carrierFault` checks the first two, and `carrierForm` joins all three into what is
 * sent. A choice row opens either the wheel, whose options are loaded beforehand, or a sheet for
 * brands and colleagues, and what is picked passes through `withChoice`, so that choices hanging
 * on it fall away. The `sessionId` made at the start ties uploads and document together and must
 * not change while the form is open.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { formResult } from '#/components/dialog/formResult';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { ChoiceRow } from '#/components/form/FormRow';
import { PhotoTiles } from '#/components/form/PhotoTiles';
import { RemarkBox } from '#/components/form/RemarkBox';
import { SheetPanel } from '#/components/sheet/Sheet';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { makeStyles } from '#/components/styles';
import { FormPage } from '#/features/points/FormPage';
import { PickSheet } from '#/features/points/PickSheet';
import { type MessageKey, t } from '#/i18n/i18n';
import { HONG_KONG_PHONE_CODE, isPhoneAreaCodeVisibleByTenant } from '#/i18n/tenant';
import { fileOnce } from '#/net/fileOnce';
import { getStore, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { uuid } from '#/shell/utils';
import * as service from '../carrierService';
import { showPhoto } from '../showPhoto';
import { ColleagueSheet } from './ColleagueSheet';
import { type CarrierTexts, carrierFault, carrierForm, isNeeded } from './carrierRules';
import { type Choice, type Choices, type Picker, withChoice } from './choices';
import { TypedRows } from './TypedRows';
import { MOST_PHOTOS, useCarrierPhotos } from './useCarrierPhotos';
import { formWheels, type WheelPicker } from './wheels';

const REMARK = 50;

/**
 * The pickers that open a ColleagueSheet. Together with 'brand' they are what `sheet` can hold;
 * the others belong to the wheel.
 */
type Colleagues = Extract<Picker, 'shoppingGuide' | 'shoppingGuideLeader' | 'businessSpecialist' | 'businessManager'>;

/**
 * Titles of the panels. Being a full Record, it makes the compiler ask for a title when a picker
 * is added. For colleagues the title is also the label of the row.
 */
const titles: Record<Picker, MessageKey> = {
  department: 'xuanZeGuiZu',
  brand: 'xuanZePinPai',
  shoppingGuide: 'daiDanRen',
  shoppingGuideLeader: 'daiDanFuZeRen',
  businessSpecialist: 'yeWuZhuanYuan',
  businessManager: 'yeWuFuZeRen',
  operator: 'selectOperator',
  packageType: 'selectPackageType',
  userType: 'selectUserType',
  packageName: 'selectPackageName',
};
const colleagues: readonly Colleagues[] = [
  'shoppingGuide',
  'shoppingGuideLeader',
  'businessSpecialist',
  'businessManager',
];
/**
 * Picker and row label, in the order in which they build on each other: a package type needs an
 * operator, and a package needs operator, package type and user type. A wheel opened too early
 * answers with a message instead of options.
 */
const packages = [
  ['operator', 'paperOperator'],
  ['packageType', 'paperPackageType'],
  ['userType', 'paperUserType'],
  ['packageName', 'paperPackageName'],
] as const;

/**
 * A function, so that language and tenant are read when a form opens and not when the module
 * loads. Where area codes are hidden the code stays empty, and `carrierForm` then leaves it out.
 */
const emptyTexts = (): CarrierTexts => ({
  customerName: t('customer'),
  prepayAmount: '',
  mainItemAmount: '',
  ispNum: '',
  businessPhone: '',
  orderRemark: '',
  areaCode: isPhoneAreaCodeVisibleByTenant() ? HONG_KONG_PHONE_CODE : '',
});

/** What a customer signs with a carrier, to be filed. */
export default function Submit({ customerPin }: { customerPin: string }) {
  const s = useStyles();
  // `uuid` is passed, not called, so it runs for the first render only. Photos are uploaded under
  // this id and the document is filed with it as `formId`; a new id on a later render would
  // separate them.
  const [sessionId] = useState(uuid);
  const [texts, setTexts] = useState(emptyTexts);
  const [choices, setChoices] = useState<Choices>({});
  // Made once as well, because the answers it remembers live inside the returned object.
  const [wheels] = useState(formWheels);
  // Picker and options are kept together, so the panel shows the list that was loaded for that
  // picker. Undefined means closed.
  const [wheel, setWheel] = useState<{ picker: WheelPicker; options: ReadonlyArray<Choice<unknown>> }>();
  const [sheet, setSheet] = useState<Colleagues | 'brand'>();
  /** The first page of those that the department has. */
  const [brands, setBrands] = useState<Awaited<ReturnType<typeof service.getBrandListApi>>>();
  const photos = useCarrierPhotos(sessionId);
  const height = useSelect((state) => state.commonModelStyles.height);
  const alone = useAlone();
  // Asks for departments and enums ahead of the first tap. A wheel opened before they arrive waits
  // for the same requests.
  useEffect(() => wheels.begin(), [wheels]);

  // Merges into the newest state, so two edits before the next render don't undo each other.
  const change = (typed: Partial<CarrierTexts>) => setTexts((now) => ({ ...now, ...typed }));
  const departmentCode = choices.department?.key ?? '';
  const choose = (picker: Picker, choice: Choice<unknown> | undefined) =>
    setChoices((now) => withChoice(now, picker, choice));
  // Loading ends in one of three ways: options open the wheel, a missing earlier choice or an
  // empty list is told by a toast, and a failed request is reported as such. Only the first one
  // changes state, so the wheel never opens empty.
  const openWheel = (picker: WheelPicker) =>
    void alone(async () => {
      const found = await KivLoading.during(() => wheels.load(picker, choices));
      if ('options' in found) setWheel({ picker, options: found.options });
      else if ('missing' in found) toast(t(found.missing), 2000);
      else sayFailure(found.failure, 'requestFailed', 2000);
    });

  // The first page is fetched before the sheet opens, so that a failure or an empty list can be
  // told without showing an empty sheet. The page is kept in `brands`, and the sheet takes it from
  // there instead of asking twice.
  const openBrands = () =>
    void alone(async () => {
      // Brands are asked for by department, so without one there is nothing to look for.
      if (!departmentCode) return toast(t('qingXianXuanZeGuiZu'), 2000);
      const found = await KivLoading.during(() => service.getBrandListApi(departmentCode, 0));
      if (!found.success) return sayFailure(found, 'requestFailed', 2000);
      if (!found.data?.content?.length) return toast(t('noBrandData'), 2000);
      setBrands(found);
      setSheet('brand');
    });

  // Checks, files and then opens the result page. The form is built once before sending, so `send`
  // and `isFiled` speak of the same document even if a field changes meanwhile.
  async function submit(): Promise<void> {
    // Only the first fault is told; the next one shows up at the next try.
    const fault = carrierFault(choices, texts);
    if (fault) return toast(t(fault), 2000);
    const { userName } = getStore().getState().Common.userInfo;
    const outcome = formResult();
    const form = carrierForm({ sessionId, customerPin, choices, texts, photos: photos.list, userName });
    const result = await fileOnce({
      send: () => service.submit(form),
      // Looks for the document among the first page of those with its carrier number. Older
      // documents may have the same number, so a row counts only if `isNew` accepts its creation
      // time. With no data the answer is undefined, not false.
      async isFiled(isNew) {
        const { data } = await service.getOrderList({ word: form.ispNum, status: '' }, 0);
        return data?.content?.some(({ createTime }) => isNew(createTime));
      },
      list: { routeName: 'OperatorOrderList' },
      isNumbered: true,
      pages: ['OperatorSubmit'],
    });
    // Without a result there is nothing to tell, and no result page is opened.
    if (!result) return;
    // Taken from the chosen package, not from the answer, so the result page gets it after a
    // failure too.
    const isIssueCoupons = choices.packageName?.record.isIssueCoupons;
    const text = result.success ? t('submitSuccess') : whyFailed(result, 'applicationFailed');
    outcome.above({ routeName: 'OperatorResult', props: { result, type: 'create', isIssueCoupons } }, text, 2000);
  }

  // The required mark comes from the same table that `carrierFault` checks, so the two can't drift
  // apart. A choice that was taken away leaves the value undefined.
  const row = (picker: Picker, label: MessageKey, onPress: () => void, isLast?: boolean) => (
    <ChoiceRow
      key={picker}
      isRequired={isNeeded(picker)}
      label={t(label)}
      value={choices[picker]?.name}
      isLast={isLast}
      onPress={onPress}
    />
  );
  const close = () => setSheet(undefined);
  // The wheel confirms a key only, so the option is looked up again to get its record; a key that
  // isn't found clears the choice. In the brand sheet page 0 comes from `brands`, and later pages
  // are requested with the current department.
  const panels = (
    <>
      <WheelPanel
        visible={wheel !== undefined}
        title={wheel ? t(titles[wheel.picker]) : ''}
        chosen={[(wheel && choices[wheel.picker]?.key) ?? '']}
        columns={() => [
          {
            label: wheel ? t(titles[wheel.picker]) : '',
            rows: wheel?.options.map(({ key, name }) => ({ key, text: name })) ?? [],
          },
        ]}
        onConfirm={([key]) =>
          wheel &&
          choose(
            wheel.picker,
            wheel.options.find((option) => option.key === key),
          )
        }
        onClose={() => setWheel(undefined)}
      />
      <SheetPanel visible={sheet !== undefined} title={sheet ? t(titles[sheet]) : ''} onClose={close}>
        {sheet === 'brand' && (
          <PickSheet
            title={t(titles.brand)}
            load={async (_, page) => (page === 0 && brands) || service.getBrandListApi(departmentCode, page)}
            keyOf={({ brandId }) => String(brandId)}
            textOf={({ brandName: name }) => ({ name })}
            value={choices.brand?.record}
            isOptional
            height={height * 0.65}
            emptyText={t('noBrandData')}
            onConfirm={(brand) =>
              choose('brand', brand && { key: String(brand.brandId), name: brand.brandName, record: brand })
            }
            onClose={close}
          />
        )}
        {sheet && sheet !== 'brand' && (
          <ColleagueSheet
            title={t(titles[sheet])}
            value={choices[sheet]}
            onConfirm={(colleague) => choose(sheet, colleague)}
            onClose={close}
          />
        )}
      </SheetPanel>
    </>
  );
  // The last row of each group is marked with `isLast`: brand in the first, and index 3 in both
  // lists of four. Checking is left to `submit`, which runs when the button is pressed.
  return (
    <FormPage
      title={t('operatorDocument')}
      pictures={photos}
      button={t('submit')}
      isComplete
      onSubmit={submit}
      panels={panels}
    >
      <View style={s.bgColorWhite}>
        {row('department', 'paperDepartment', () => openWheel('department'))}
        {row('brand', 'brand', openBrands, true)}
      </View>
      <View style={s.bgColorWhite}>
        {colleagues.map((role, at) => row(role, titles[role], () => setSheet(role), at === colleagues.length - 1))}
      </View>
      <View style={s.bgColorWhite}>
        {packages.map(([picker, label], at) => row(picker, label, () => openWheel(picker), at === packages.length - 1))}
      </View>
      <TypedRows texts={texts} onChange={change} />
      <View style={s.band}>
        <Text style={s.fontSubtitle16}>{t('remark')}</Text>
        <RemarkBox
          label={t('remark')}
          placeholder={t('remarkInputTips')}
          maxLength={REMARK}
          value={texts.orderRemark}
          style={s.remark}
          onChange={(orderRemark) => change({ orderRemark })}
        />
      </View>
      <View style={s.band}>
        <Text style={s.fontSubtitle16}>{t('paperPhotos')}</Text>
        <PhotoTiles
          label={t('paperPhotos')}
          photos={photos.list}
          max={MOST_PHOTOS}
          onAdd={photos.add}
          onRemove={photos.remove}
          onView={(index) => void showPhoto(photos.list[index]?.imageKey ?? '')}
        />
      </View>
    </FormPage>
  );
}

const useStyles = makeStyles((c) => ({
  band: { gap: 12, padding: 12, backgroundColor: c.card },
  remark: { height: 106 },
}));
