/** Where commission can be paid out to. */
export const bankAccount = {
  bankCardNo: '62',
  bankAccount: '江海银行',
  bankAccountCode: 'JH',
  bankName: '杭州支行',
  bankUnionNo: '1',
  provinceCode: '33',
  provinceName: '浙江省',
  cityCode: '3301',
  cityName: '杭州市',
};
