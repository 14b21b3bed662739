/** Texts of the host's own screens: in simplified Chinese, traditional Chinese and English. */
const texts = {
  simulated: ['浏览器模拟', '瀏覽器模擬', 'Simulated'],
  close: ['关闭', '關閉', 'Close'],
  cancel: ['取消', '取消', 'Cancel'],
  gotIt: ['我知道了', '知道了', 'Got it'],
  previous: ['上一张', '上一張', 'Previous'],
  next: ['下一张', '下一張', 'Next'],
  photo: ['图片', '圖片', 'Photo'],
  choosePictures: ['选择图片', '選擇圖片', 'Choose pictures'],
  choosePicturesHint: ['从此设备中选择图片', '從此裝置選擇圖片', 'Choose pictures from this device'],
  call: ['拨打', '致電', 'Call'],
  callTitle: ['拨打电话', '致電', 'Phone call'],
  settings: ['系统设置', '系統設定', 'System settings'],
  settingsHint: [
    '浏览器的权限在地址栏左侧的图标中开启',
    '請在網址列左側的圖示開啟瀏覽器權限',
    'Turn on permissions with the icon left of the address.',
  ],
  exited: ['应用已退出', '應用程式已關閉', 'App closed'],
  reopen: ['打开 Selvo', '開啟 Selvo', 'Open Selvo'],
  scanPage: ['扫一扫', '掃描', 'Scan'],
  scan: ['扫描', '掃描', 'Scan'],
  code: ['条码内容', '條碼內容', 'Code'],
  manualInput: ['手动输入', '手動輸入', 'Enter manually'],
  pictureWithCode: ['识别图片中的条码', '識別圖片中的條碼', 'Read a code from a picture'],
  noCodeFound: ['图片中没有条码，请换一张', '圖片沒有條碼，請換另一張', 'No code in this picture. Choose another one.'],
  showToCamera: ['给相机看', '給相機看', 'Show to the camera'],
  priceTags: ['价签', '價錢牌', 'Price tags'],
  priceTagsHint: [
    '打印后放到相机前，或用手机扫描屏幕',
    '列印後放到相機前，或用手機掃描屏幕',
    'Print them and hold them before the camera, or scan the screen with a phone.',
  ],
  printTags: ['打印', '列印', 'Print'],
  print: ['打印机', '列印機', 'Printer'],
  riskCheck: ['安全验证', '安全驗證', 'Security check'],
  riskCheckHint: [
    '网关认为此请求有风险，请完成验证',
    '閘道認為此要求有風險，請完成驗證',
    'The gateway finds this request risky. Complete the check.',
  ],
  riskPass: ['通过验证', '通過驗證', 'Pass'],
  riskFail: ['验证失败', '驗證失敗', 'Fail'],
  loginCheckHint: ['登录前请完成验证', '登入前請完成驗證', 'Complete the check to sign in.'],
  message: ['短信', '短訊', 'Messages'],
  messageCode: [
    '【Vexa】验证码 {code}，5 分钟内有效，请勿告诉他人',
    '【Vexa】驗證碼 {code}，5 分鐘內有效，請勿告訴他人',
    '[Vexa] {code} is your code. It works for 5 minutes. Keep it to yourself.',
  ],
  fillIn: ['填入', '填入', 'Fill in'],
  copy: ['复制', '複製', 'Copy'],
  shoppingApp: ['Vexa商城 App', 'Vexa商城 App', 'Vexa shopping app'],
  authorizeHint: [
    'Selvo 申请登录，请选择授权的账号',
    'Selvo 申請登入，請選擇授權的帳戶',
    'Selvo asks to sign in. Choose an account.',
  ],
  phone: ['手机', '手提電話', 'Phone'],
  customerPhone: ['顾客的手机', '顧客的手機', "Customer's phone"],
  whosePhone: ['谁的手机', '誰的手機', 'Whose phone'],
  consentHint: [
    '{store}的{staff}申请为您服务',
    '{store}的{staff}希望為你服務',
    '{staff} of {store} asks to serve you.',
  ],
  agree: ['同意', '同意', 'Agree'],
  refuse: ['拒绝', '拒絕', 'Refuse'],
  later: ['稍后再说', '稍後再說', 'Later'],
  letExpire: ['让二维码过期', '讓 QR code 過期', 'Let the code expire'],
  codeExpired: [
    '二维码已过期，请店员刷新',
    'QR code 已過期，請店員重新整理',
    'This code has expired. Ask for a new one.',
  ],
  scanHint: ['扫描屏幕上的二维码', '掃描畫面上的 QR code', 'Scan the QR code on the screen'],
} as const;

/**
 * The keys of the table, so that a misspelt name fails to compile instead of showing nothing. An
 * entry added above can be used at once, without being listed anywhere else.
 */
export type HostText = keyof typeof texts;

/** A text in the language that the application has set for the host. */
export function hostText(key: HostText): string {
  // Read anew at each call: after a change of language the next text comes in the new one, while
  // sheets already open keep the words they were built with. A text kept in a module's constant
  // would stay in the language of the start.
  const { lang } = document.documentElement;
  // The number is the place in each entry, and whatever matches nothing, an empty lang included,
  // gets 0. For example, en-GB gives 2 and zh-Hant-HK gives 1 by its beginning, while zh-Hans
  // gives 0, as an s follows the n. The pattern wants an a after the H, so zh-HK needs its own
  // comparison.
  const column = lang.startsWith('en') ? 2 : /^zh-Han?[tK]/i.test(lang) || lang === 'zh-HK' ? 1 : 0;
  // Placeholders such as {code} or {store} come back as they stand, and the caller replaces them.
  // Each entry needs all three texts in the same order: with lang en, close gives its third,
  // Close.
  return texts[key][column];
}
