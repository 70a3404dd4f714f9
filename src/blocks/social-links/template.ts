import type { Template } from '@/content';
import { platformSite } from '../shared/platform-site';
import { socialServices } from './social-services';

/** Each service is a block type of its own. */
const typeOf = (service: string) => `core/social-link-${service}`;

export const socialLinkTypes: readonly string[] = socialServices.map(({ name }) => typeOf(name));

const link = (service: string, url?: string) =>
  [typeOf(service), url ? { service, url } : { service }] as const;

/** What a new row of social icons holds. */
export const socialLinksTemplate: Template = [
  link('corvana', platformSite),
  link('facebook'),
  link('twitter'),
  link('instagram'),
];
