/** What a signed address is asked for. */
export const preSignUrlOperationTypeEnum = { UPLOAD: 1, DELETE: 2, QUERY: 3 } as const;

// Binding a photo to its order.
export const SaveBindBusinessTypeEnum = { FORWARD: 1, REVERSE: 2 } as const;
export const SaveBindImageTypeEnum = {
  UNION: 1,
  SALESSLIP: 2,
  OUTBOUND: 3,
  PRODUCTIONPICTURE: 9,
  OUTERPACKAGING: 10,
  PACKAGINGANDPRODUCT: 11,
  PHONEACTIVATION: 16,
  SNIMAGE: 17,
} as const;

/** Why a photo was refused. */
export const ERROR_CODES = {
  HANDWRITING_RECOGNITION_FAILED: '2010687',
  NO_CUSTOMER_SIGNATURE: 'RV7036',
  UNCLEAR_IMAGE: 'RV7037',
  FAILED_RECOGNIZE_CODE: 'RV7038',
  No_CORRECT_SN: 'RV7043',
  FOUR_IN_ONE_SKIP_SCENE: 'RA9844',
} as const;
