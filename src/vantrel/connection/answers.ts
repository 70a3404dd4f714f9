// How the site's answers are read, and what is thrown when they can't be.

/** Errors of the connection tell their kind by their name. */
export const errorOf = (name: string, message = '', response?: unknown) =>
  Object.assign(new Error(message), { name, ...(response !== undefined && { response }) });

/** Lets good answers through as they are. */
export async function checkStatus(response: Response): Promise<Response> {
  const { ok, status, redirected, url } = response;
  if (ok) return response;
  if (status === 404)
    throw redirected ? errorOf('Api404AfterRedirectError', url) : errorOf('Api404Error');
  const body = await response.json().catch(() => {
    throw errorOf('JsonParseError');
  });
  const reason = body?.message ?? 'The site refused';
  throw errorOf('ApiError', `${reason} (Status ${status})`, body);
}

/** The body of any answer, that of a refusal too. */
export const readAnyJson = (response: Response): Promise<any> =>
  response.json().catch(() => {
    throw response.redirected
      ? errorOf('JsonParseAfterRedirectError', response.url)
      : errorOf('JsonParseError');
  });

export const readJson = (response: Response) => checkStatus(response).then(readAnyJson);

/** Some bodies hold what was asked for as a text of JSON. */
export const readData = (response: Response) =>
  readJson(response).then(({ data }) => JSON.parse(data));

/** Statistics count when one of their periods has figures, not the answer of a failed request. */
export const readStats = (response: Response) =>
  readJson(response).then((stats) => {
    const hasFigures = ['general', 'week', 'month'].some(
      (period) => stats?.[period] && stats[period].response === undefined,
    );
    return hasFigures ? stats : {};
  });
