/*
 * Builds a registry around the core store whose requests are answered from a plain object, so a
 * test needs no network. Each request is recorded before its answer is looked up, refused ones
 * included.
 */
import { type ApiFetchOptions, createRegistry, setFetchHandler } from '@/platform';
import { getEditedPostTypes } from './entity-config';
import { coreStore } from './store';

/** Plays a site that answers by "METHOD path". What it has no answer for fails. */
export function openSite(answers: Readonly<Record<string, unknown>>) {
  const requests: ApiFetchOptions[] = [];
  setFetchHandler(async (options) => {
    requests.push(options);
    // Keys are written with the decoded path, and a request without a method counts as GET.
    const name = `${options.method ?? 'GET'} ${decodeURIComponent(options.path ?? options.url!)}`;
    if (!(name in answers)) throw `Refused: ${name}`;
    const answer = answers[name];
    // A function computes its answer from the request's options.
    return typeof answer === 'function' ? answer(options) : answer;
  });
  const registry = createRegistry([coreStore]);
  registry.dispatch(coreStore).addEntities(getEditedPostTypes());
  return {
    requests,
    registry,
    core: registry.dispatch(coreStore),
    select: registry.select(coreStore),
    resolveSelect: registry.resolveSelect(coreStore),
  };
}
