import * as published from 'make-plural';

type Rule = (count: number) => string;

const rules = published as unknown as Readonly<Record<string, Rule | undefined>>;
const categories = ['zero', 'one', 'two', 'few', 'many', 'other'];

/** Catalogues that number their forms in another way than the published categories. */
const exceptions: Readonly<Record<string, (count: number) => number>> = {
  cy: (count) => (count === 1 ? 0 : count === 2 ? 1 : count === 8 || count === 11 ? 3 : 2),
  he: (count) => (count === 1 ? 0 : 1),
  // One form reads right after every number.
  fa: () => 0,
  ka: () => 0,
  vi: () => 0,
};

const wholeNumberCategories = new Map<Rule, readonly string[]>();

/** The categories that counts fall into. Some more are for fractions or start at a million. */
function categoriesOf(rule: Rule): readonly string[] {
  let known = wholeNumberCategories.get(rule);
  if (!known) {
    const used = new Set(Array.from({ length: 201 }, (_, count) => rule(count)));
    known = categories.filter((category) => used.has(category));
    wholeNumberCategories.set(rule, known);
  }
  return known;
}

/** Which of a text's translated forms a count takes in the locale; English where it is unknown. */
export function pluralForm(locale: string | undefined, count: number): number {
  const [language = 'en', region] = (locale ?? 'en').toLowerCase().split(/[-_]/);
  const exception = Object.hasOwn(exceptions, language) ? exceptions[language] : undefined;
  if (exception) return exception(count);
  const rule =
    (language === 'pt' && region !== 'br' && rules.pt_PT) || rules[language] || rules.en!;
  const known = categoriesOf(rule);
  const index = known.indexOf(rule(count));
  return index < 0 ? known.length - 1 : index;
}
