import { apiFetch } from '@/platform';

export type RequestOptions = Readonly<Record<string, unknown>>;
export type Fetch = (options: RequestOptions) => Promise<any>;

function isFailure(answer: unknown): boolean {
  const code = Number((answer as { code?: unknown } | null | undefined)?.code);
  return code >= 400 && code < 600;
}

/** The site's answer. A host may hand over the record of an HTTP error as if it were one. */
export async function request(options: RequestOptions, fetch: Fetch = apiFetch): Promise<any> {
  const answer = await fetch(options);
  if (isFailure(answer)) throw answer;
  return answer;
}
