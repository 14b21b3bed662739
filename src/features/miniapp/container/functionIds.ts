/** What pages of mini-apps may ask of the screen that shows them. */
export const CustomFunctionIdEnum = {
  toTolkH5: 'toTolkH5',
  openCustomH5: 'openCustomH5',
  getLoginInfo: 'getLoginInfo',
  jumpToMiniApp: 'jumpToMiniApp',
  listenAppSlidePop: 'listenAppSlidePop',
  scan: 'scan',
  queryProductList: 'queryProductList',
  onTrackingClick: 'onTrackingClick',
  onTrackingPV: 'onTrackingPV',
  jumpBackHome: 'jumpBackHome',
  jumpToPage: 'jumpToPage',
  getPromotionInfo: 'getPromotionInfo',
  compressImage: 'compressImage',
  jumpToSmartConformPage: 'jumpToSmartConformPage',
  uploadFile: 'uploadFile',
  uploadBase64ToOssWithPutPreUrl: 'uploadBase64ToOssWithPutPreUrl',
  growCenterHasFunc: 'growCenterHasFunc',
  createQRCodeImage: 'createQRCodeImage',
  checkAndRequestPermissionFunc: 'checkAndRequestPermissionFunc',
  jumpToPdfPreview: 'jumpToPdfPreview',
  promoterVerifySuccess: 'promoterVerifySuccess',
  promoterVerifyLogout: 'promoterVerifyLogout',
  jumpToLiveSimulationPractice: 'jumpToLiveSimulationPractice',
  tp_oneClickOrder: 'tp_oneClickOrder',
  jumpToLiveSimulationAssessExam: 'jumpToLiveSimulationAssessExam',
  aiSimulation: 'aiSimulation',
  openVideoCapture: 'openVideoCapture',
  jumpToCpsUnionAuth: 'jumpToCpsUnionAuth',
  openMediaCapture: 'openMediaCapture',
} as const;
export type CustomFunctionId = keyof typeof CustomFunctionIdEnum;

/** Screens that hand something back to the page that has opened them. */
export const ExtraPagesEnum = {
  CustomerAuth: 'CustomerAuth',
  IdentityAuthentication: 'IdentityAuthentication',
} as const;
