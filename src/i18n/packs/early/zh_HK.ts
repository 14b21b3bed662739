import common from '../zh_HK/common.json';
import components from '../zh_HK/components.json';
import i18n from '../zh_HK/i18n.json';
import native from '../zh_HK/native.json';
import net from '../zh_HK/net.json';
import session from '../zh_HK/session.json';
import shell from '../zh_HK/shell.json';

export default { ...common, ...shell, ...net, ...native, ...i18n, ...components, ...session };
