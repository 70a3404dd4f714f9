/*
 * Gathers the layout grid's catalogues by locale code, for the lookup that the domain list builds
 * from them.
 */
import type { TranslationsByLocale } from '../catalogue';
import ar from './ar';
import de from './de';
import es from './es';
import fr from './fr';
import gl from './gl';
import he from './he';
import id from './id';
import it from './it';
import ja from './ja';
import ko from './ko';
import nb from './nb';
import nl from './nl';
import nlBe from './nl-be';
import ptBr from './pt-br';
import ru from './ru';
import sv from './sv';
import tr from './tr';
import zhCn from './zh-cn';
import zhTw from './zh-tw';

/**
 * The values are functions, not finished catalogues. Codes must be lower case, because setupLocale
 * lowercases the locale before the lookup: 'pt-BR' is looked up as 'pt-br'.
 */
export const translations: TranslationsByLocale = {
  ar,
  de,
  es,
  fr,
  gl,
  he,
  id,
  it,
  ja,
  ko,
  nb,
  nl,
  'nl-be': nlBe,
  'pt-br': ptBr,
  ru,
  sv,
  tr,
  'zh-cn': zhCn,
  'zh-tw': zhTw,
};
