// The editor in the bundle that is being checked, as its checks use it.
import { after } from 'node:test';
import { pass } from './clock.mjs';
import { createPhone } from './phone.mjs';

const { PHONE, BUNDLE } = process.env;
export const isAndroid = PHONE === 'android';

/**
 * Starts the editor on a phone on which nothing has run yet, and which may have been asked for less motion. An error
 * in the bundle ends the check.
 */
export function startEditor(properties, isStill) {
  const phone = createPhone(PHONE, BUNDLE, isStill);
  const { calls } = phone;
  phone.start(properties);

  function failAtError() {
    const error = phone.findError();
    if (error) throw new Error(error);
  }
  // Also one of a moment later.
  after(async () => {
    await rested();
    failAtError();
  });

  /** Settles once something is true, with what that gives. */
  async function until(look, what) {
    for (let tries = 0; tries < 500; tries++) {
      failAtError();
      const found = look();
      if (found) return found;
      await pass(20);
    }
    throw new Error(`The editor never ${what}.`);
  }

  /** Waits for a call to the host or to one of its views, and gives its arguments; skips earlier ones. */
  const called = async (name, earlierCalls = 0) => {
    const isMeant = (call) => call.name === name;
    return (await until(() => calls.slice(earlierCalls).find(isMeant), `called ${name}`)).args;
  };

  /** Settles when the editor has drawn all that has changed, and nothing moves any more. */
  async function drawn() {
    let [quiet, drawings] = [0];
    const isQuiet = () => drawings === phone.countDrawings() && !phone.isMoving();
    await until(() => {
      quiet = isQuiet() ? quiet + 1 : 0;
      drawings = phone.countDrawings();
      return quiet === 4;
    }, 'came to rest');
  }

  /** Settles when also a finger that comes back would mean something new: until then, the editor waits for it. */
  async function rested() {
    await pass(600);
    await drawn();
  }

  /** Taps what a screen reader calls so, once a finger can reach it: as often as is said, and at once. */
  async function tap(name, times = 1) {
    const look = () => phone.findPlace(name) ?? phone.scrollTo(name);
    const place = await until(look, `let a finger reach "${name}"`);
    for (let count = 0; count < times; count++) phone.tapAt(place);
    await drawn();
  }

  return {
    ...phone,
    until,
    tap,
    /** From a list, which an iPhone has of its own. */
    async choose(option) {
      if (isAndroid) return tap(option);
      (await until(phone.getGuest, 'opened a list')).choose(option);
      await drawn();
    },
    /** Writes in the field that has the keyboard, and presses Return at once. */
    async submit(text) {
      await until(phone.fields.isWrittenIn, 'opened the keyboard for a field');
      phone.fields.type(text);
      phone.fields.submit();
      await drawn();
    },
    /** Scrolls down, or up by less than nothing, by a finger that rests before it leaves. */
    async scroll(distance) {
      const start = { x: 200, y: distance > 0 ? 700 : 200 };
      const finger = phone.putFinger(phone.findAt(start));
      const steps = Math.ceil(Math.abs(distance) / 50);
      for (let step = 1; step <= steps; step++) {
        finger.moveTo({ ...start, y: start.y - (distance * step) / steps });
        await pass(16);
      }
      finger.leave();
      await drawn();
    },
    /** Leaves a sheet or a page of it. */
    async goBack() {
      phone.pressBack();
      await drawn();
    },
    called,
    drawn,
    rested,
    async readPost() {
      const earlierCalls = calls.length;
      phone.emit('requestGetHtml');
      const [html, title, changed] = await called('provideToNative_Html', earlierCalls);
      return { html, title, changed };
    },
    /** Puts another text in place of the whole post. */
    async write(html) {
      phone.emit('updateHtml', { html });
      await drawn();
    },
  };
}

const paragraph = (text) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
export const paragraphs = (...texts) => texts.map(paragraph).join('\n\n');
