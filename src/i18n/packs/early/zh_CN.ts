import common from '../zh_CN/common.json';
import components from '../zh_CN/components.json';
import i18n from '../zh_CN/i18n.json';
import native from '../zh_CN/native.json';
import net from '../zh_CN/net.json';
import session from '../zh_CN/session.json';
import shell from '../zh_CN/shell.json';

export default { ...common, ...shell, ...net, ...native, ...i18n, ...components, ...session };
