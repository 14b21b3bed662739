/*
 * Turns an answer of the login SDK into a result with the application's result code and a text for
 * the user. The table leads from the SDK's code to a row, and some rows hold further entries by
 * reply code. The one exported function makes a result of the answer, finds its code with the help
 * of the table and then has the text looked up from the outcome.
 */
import { getTermByResCode } from '#/i18n/resCode';
import { findResCode, type NativeResult, nativeResult, type ResCodeTable } from './resCode';

/**
 * Shared by the rows -1003 and -1090, so reply code 0x76 means the same after a failed login and a
 * failed check of the SMS code.
 */
const atRisk = {
  resCode: '880141',
  label: '您的账号存在风险，为了您的账号安全，打开Vexa商城APP重新登录，风险解除后即可正常使用',
};
/**
 * Stands under two reply codes of row -1070, 0xc9 and 0x1f.
 */
const alreadySent = { resCode: '880140', label: '短信已经发送，请勿重复提交' };

/** By the login SDK's code; a row may tell its reply codes apart. */
const table: ResCodeTable = {
  0: { resCode: '880000', label: '成功' },
  '-1': { resCode: '880100', label: '发生错误' },
  '-2': { resCode: '880101', label: '失败' },
  '-1000': { resCode: '880102', label: '加载验证出错' },
  '-1001': { resCode: '880103', label: '加载验证失败' },
  '-1002': { resCode: '880104', label: '登录出错' },
  '-1003': {
    resCode: '880105',
    label: '登录失败',
    '0x6': { resCode: '880137', label: '账号或密码不正确' },
    '0x76': atRisk,
  },
  '-1004': { resCode: '880106', label: '账户被锁定' },
  '-1005': { resCode: '880107', label: '风控用户' },
  '-1006': { resCode: '880108', label: '账户被限制登录' },
  '-1007': { resCode: '880109', label: '升级  cReplyCode>=0x77且<=0x7a' },
  '-1008': { resCode: '880110', label: 'cReplyCode=0x64, 风险用户登录，用户没有绑定手机号，需要去联系客服' },
  '-1009': { resCode: '880111', label: '验证码取消.' },
  '-1070': {
    resCode: '880112',
    label: '请求短信验证码失败',
    '0xb3': { resCode: '880138', label: '操作过于频繁，请24小时后再试，或先使用其他方式登录' },
    '0x1c': { resCode: '880139', label: '手机号格式错误' },
    '0xc9': alreadySent,
    '0x1f': alreadySent,
  },
  '-1071': { resCode: '880113', label: '请求短信验证码出错' },
  '-1087': { resCode: '880114', label: '请求短信验证码;需要注册' },
  '-1089': { resCode: '880115', label: '需要验证历史收货人' },
  '-1090': { resCode: '880116', label: '验证短信验证码失败', '0x76': atRisk },
  '-1091': { resCode: '880117', label: '验证短信验证码错误' },
  '-1092': { resCode: '880118', label: '验证历史收货人失败' },
  '-1093': { resCode: '880119', label: '验证历史收货人错误' },
  '-1094': { resCode: '880120', label: '设置密码失败' },
  '-1095': { resCode: '880121', label: '设置密码错误' },
  '-1096': { resCode: '880122', label: '手机号快捷注册失败' },
  '-1097': { resCode: '880123', label: '手机号快捷注册错误' },
  '-1098': { resCode: '880124', label: '检测验证码和手机号调用失败' },
  '-1099': { resCode: '880125', label: '检测验证码和手机号调用错误' },
  '-1100': { resCode: '880126', label: '风控验证成功后获取登录态失败' },
  '-1101': { resCode: '880127', label: '风控验证成功后获取登录态错误' },
  '-1201': { resCode: '880128', label: '不设置密码注册失败' },
  '-1202': { resCode: '880129', label: '不设置密码注册错误' },
  '-1300': { resCode: '880130', label: '接入h5 获取跳转token 失败' },
  '-1301': { resCode: '880131', label: '接入h5 获取跳转token 错误' },
  '-1401': { resCode: '880132', label: '跳转VexaAPP授权登录——验签失败' },
  '-1402': { resCode: '880133', label: '跳转VexaAPP授权登录——验签错误' },
  '-1403': { resCode: '880134', label: '跳转VexaAPP授权登录——登录失败' },
  '-1404': { resCode: '880135', label: '跳转VexaAPP授权登录——登录错误' },
  '-1405': { resCode: '880136', label: '跳转VexaAPP授权登录——登录取消' },
};

/** Adds the result code of the login SDK and what to tell the user to what the SDK answered. */
export function appendResCode<T>(answer: NativeResult<T> | undefined, replyCode?: string): NativeResult<T> {
  // The answer may be undefined, so the fields below are set on what nativeResult returns.
  const result = nativeResult<T>(answer);
  // In the table, -1003 alone stands for 880105, but with reply code 0x6 for 880137. 880101, also
  // the code of row -2, goes along as the general failure.
  result.resCode = findResCode(table, result.code, '880101', replyCode);
  // Comes after resCode is set, because the lookup is given the whole result and nothing else.
  result.resCodeToMessage = getTermByResCode(result);
  return result;
}
