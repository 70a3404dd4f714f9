/*
 * Collects the imported locale tables under their locale codes.
 */
import type { TranslationsByLocale } from '../catalogue';
import ar from './ar';
import fa from './fa';
import he from './he';
import ur from './ur';

/**
 * Shorthand makes each import name the locale key; the imports are stored uncalled.
 */
export const translations: TranslationsByLocale = { ar, fa, he, ur };
