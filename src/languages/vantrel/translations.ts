import type { TranslationsByLocale } from '../catalogue';
import ar from './ar';
import bg from './bg';
import ca from './ca';
import cs from './cs';
import cy from './cy';
import da from './da';
import de from './de';
import el from './el';
import enAu from './en-au';
import enCa from './en-ca';
import enGb from './en-gb';
import enNz from './en-nz';
import enZa from './en-za';
import es from './es';
import esAr from './es-ar';
import esCl from './es-cl';
import esCr from './es-cr';
import fa from './fa';
import fr from './fr';
import gl from './gl';
import he from './he';
import hr from './hr';
import hu from './hu';
import id from './id';
import is from './is';
import it from './it';
import ja from './ja';
import ka from './ka';
import ko from './ko';
import nb from './nb';
import nl from './nl';
import nlBe from './nl-be';
import pl from './pl';
import pt from './pt';
import ptBr from './pt-br';
import ro from './ro';
import ru from './ru';
import sk from './sk';
import sq from './sq';
import sr from './sr';
import sv from './sv';
import th from './th';
import tr from './tr';
import uk from './uk';
import ur from './ur';
import vi from './vi';
import zhCn from './zh-cn';
import zhTw from './zh-tw';

export const translations: TranslationsByLocale = {
  ar,
  bg,
  ca,
  cs,
  cy,
  da,
  de,
  el,
  'en-au': enAu,
  'en-ca': enCa,
  'en-gb': enGb,
  'en-nz': enNz,
  'en-za': enZa,
  es,
  'es-ar': esAr,
  'es-cl': esCl,
  'es-cr': esCr,
  fa,
  fr,
  gl,
  he,
  hr,
  hu,
  id,
  is,
  it,
  ja,
  ka,
  ko,
  nb,
  nl,
  'nl-be': nlBe,
  pl,
  pt,
  'pt-br': ptBr,
  ro,
  ru,
  sk,
  sq,
  sr,
  sv,
  th,
  tr,
  uk,
  ur,
  vi,
  'zh-cn': zhCn,
  'zh-tw': zhTw,
};
