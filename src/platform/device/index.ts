export { choosePhone, getPhone, isAndroid, isIOS, type Phone, usePhone } from './phone';
