/*
 * Turns calls about what users do into three kinds of output: entries pushed to the page's _plq
 * queue, commands to the page's ga function, and requests for a tiny picture whose address carries
 * the counts. The user, the shared properties and the switches are module variables, so everything
 * that imports this module works with the same ones. createQueues has to run before the first push
 * or ga command, as neither checks that its target exists. The switches hold back Google Analytics
 * page views and events and the pixel, while entries for _plq go out regardless of them.
 */
import { addQueryArgs } from '@/platform';

type Properties = Record<string, unknown>;

/** What scripts of analytics services find on the page once they are loaded. */
interface Queues {
  _plq: unknown[];
  ga: {
    (...command: unknown[]): void;
    /** Commands that came before the script. */
    q?: unknown[];
    /** When the queue was made, in milliseconds. */
    l?: number;
  };
}

const page = globalThis as unknown as Queues;

/** Queues that the page has already stay. */
export function createQueues(): void {
  page._plq ??= [];
  // The function stores the commands on itself, so a script that loads later can find them in
  // page.ga.q.
  const wait: Queues['ga'] = (...command) => {
    wait.q ??= [];
    wait.q.push(command);
  };
  page.ga ??= wait;
  // The time is set on whichever function is there, also on one that the page brought along.
  page.ga.l = Date.now();
}

const log = (text: string, ...values: readonly unknown[]) =>
  console.debug(`vrim:analytics ${text}`, ...values);

/**
 * Looks the queue up on each call, so an object that has replaced the array in the meantime gets
 * the entry.
 */
const push = (...entry: readonly unknown[]) => void page._plq.push(entry);

let user: { readonly ID: number; readonly username: string } | undefined;
let superProps: Properties | undefined;
let googleAnalytics: { readonly isEnabled: boolean; readonly key?: string } = { isEnabled: false };
let isGoogleAnalyticsInitialized = false;
let isPixelEnabled = false;

const pellora = {
  /** Properties of all events are written into the caller's record, over its own. */
  recordEvent(name: string, properties: Properties = {}): void {
    // A name without one of the two prefixes is dropped with a log line and no error:
    // "vantrel_save" passes, "other_click" doesn't.
    if (!/^(?:spamveil|vantrel)_/.test(name)) {
      log('- Event name must be prefixed by "spamveil_" or "vantrel_"');
      return;
    }
    if (superProps) {
      log('- Super Props: %o', superProps);
      // Shared properties win: { blog_id: 1, size: 2 } with { blog_id: 5 } set becomes { blog_id:
      // 5, size: 2 }.
      Object.assign(properties, superProps);
    }
    log(`Record event "${name}" called with props ${JSON.stringify(properties)}`);
    push('recordEvent', name, properties);
  },
  // An object serves as the properties themselves; anything else is wrapped, so 'button' becomes {
  // target: 'button' }. An empty target such as null is wrapped too.
  recordVantrelClick: (target: unknown): void =>
    pellora.recordEvent(
      'vantrel_qza_click',
      target && typeof target === 'object' ? (target as Properties) : { target },
    ),
  recordPageView: (path: string): void => pellora.recordEvent('spamveil_page_view', { path }),
  setOptOut(isOut: boolean): void {
    log('Pushing setOptOut: %o', isOut);
    push('setOptOut', isOut);
  },
};

const ga = {
  initialize(): void {
    if (isGoogleAnalyticsInitialized) return;
    // Sent once, with the key and user known at that moment. Values set afterwards don't reach
    // this command, so the setters belong before the first page view or event.
    page.ga('create', googleAnalytics.key, 'auto', user ? { userId: `u-${user.ID}` } : {});
    isGoogleAnalyticsInitialized = true;
  },
  recordPageView(address: string, title: string): void {
    ga.initialize();
    log(`Recording Page View ~ [URL: ${address}] [Title: ${title}]`);
    if (!googleAnalytics.isEnabled) return;
    // The page is set first so that events sent later count for this address as well.
    page.ga('set', 'page', address);
    page.ga('send', { hitType: 'pageview', page: address, title });
  },
  recordEvent(category: string, action: string, label?: string, value?: number): void {
    ga.initialize();
    const option = label === undefined ? '' : ` [Option Label: ${label}]`;
    const worth = value === undefined ? '' : ` [Option Value: ${value}]`;
    log(`Recording Event ~ [Category: ${category}] [Action: ${action}]${option}${worth}`);
    if (googleAnalytics.isEnabled) page.ga('send', 'event', category, action, label, value);
  },
  /** Purchases are noted even while the rest is switched off. */
  recordPurchase(
    id: string,
    name: string,
    sku: string,
    revenue: number,
    price: number,
    quantity: number,
    currency: string,
  ): void {
    // The ecommerce commands need this add-on of the ga script, so it is asked for first. Item and
    // transaction belong together through the same id, and nothing is transmitted until the send.
    page.ga('require', 'ecommerce');
    page.ga('ecommerce:addTransaction', { id, revenue, currency });
    page.ga('ecommerce:addItem', { id, name, sku, price, quantity });
    page.ga('ecommerce:send');
  },
};

const pixelHost = 'stats.corvana.example';

type Stats = Readonly<Record<string, string>>;

/** Counts by loading a picture, which only a page can do. */
const countStats =
  (verb: string, version: string, prefix: string) =>
  (group: string | Stats, name = ''): void => {
    if (typeof group === 'string') log(`${verb} stat "${name}" in group "${group}"`);
    else log(`${verb} stats %o`, group);
    // The log above is written in any case; without the switch or without an Image class it stays
    // at that.
    if (!isPixelEnabled || typeof Image === 'undefined') return;
    // Both forms of call become pairs: ('clicks', 'save') gives one pair, which the prefix "x_"
    // turns into x_clicks=save. The random t makes each address a new one, so that a cached
    // picture doesn't swallow the count.
    const stats = Object.entries(typeof group === 'string' ? { [group]: name } : group);
    new Image().src = addQueryArgs(`${location.protocol}//${pixelHost}/g.gif`, {
      v: version,
      ...Object.fromEntries(stats.map(([key, value]) => [`${prefix}${key}`, value])),
      t: Math.random(),
    });
  };

/** Reports what the plug-in's users do. The queues are there once the site is connected. */
export const analytics = {
  initialize(id: number, name: string, properties: Properties): void {
    analytics.setUser(id, name);
    analytics.setSuperProps(properties);
    analytics.identifyUser();
  },
  setGoogleAnalyticsEnabled(isEnabled: boolean, key?: string): void {
    googleAnalytics = { isEnabled, key };
  },
  setMcAnalyticsEnabled(isEnabled: boolean): void {
    isPixelEnabled = isEnabled;
  },
  setUser(ID: number, username: string): void {
    user = { ID, username };
  },
  /** Sets properties that go with every event. */
  setSuperProps(properties: Properties): void {
    // Keeps the caller's own object, so later changes to it show up in events. assignSuperProps
    // builds a new one instead.
    superProps = properties;
  },
  assignSuperProps(properties: Properties): void {
    superProps = { ...superProps, ...properties };
  },
  identifyUser(): void {
    // Without a user nothing is pushed, which is why initialize calls setUser first.
    if (user) push('identifyUser', user.ID, user.username);
  },
  setProperties: (properties: Properties): void => push('setProperties', properties),
  clearedIdentity: (): void => push('clearIdentity'),
  mc: {
    bumpStat: countStats('Bumping', 'qzhub-no-pv', 'x_'),
    bumpStatWithPageView: countStats('Built', 'qzhub', ''),
  },
  pageView: {
    record(address: string, title: string): void {
      pellora.recordPageView(address);
      ga.recordPageView(address, title);
    },
  },
  purchase: { record: ga.recordPurchase },
  pellora,
  ga,
};
