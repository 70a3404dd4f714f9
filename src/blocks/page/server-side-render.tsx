import { clsx } from 'clsx';
import equal from 'fast-deep-equal';
import { type ComponentType, type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { __, apiFetch, sprintf, useSelect, useTimer } from '@/platform';
import { editorStore } from '@/post';
import { MarkupPage } from './markup-page';
import { createRequest, type SiteRendering } from './site-rendering';
import { Waiting } from './waiting';

interface RenderingError {
  readonly error: true;
  readonly errorMsg: string;
}

type Placeholder<Own = object> = ComponentType<ServerSideRenderProps & Own>;

export interface ServerSideRenderProps extends SiteRendering {
  /** For the markup, and for what stands in its place. */
  readonly className?: string;
  /** Where the site has nothing to show. */
  readonly EmptyResponsePlaceholder?: Placeholder;
  readonly ErrorResponsePlaceholder?: Placeholder<{ readonly response?: RenderingError }>;
  /** While the site is asked. Its children are what was there before. */
  readonly LoadingResponsePlaceholder?: Placeholder<LoadingProps>;
}

/** A block as the site draws it in the post that is edited. */
export function ServerSideRenderView({ urlQueryArgs, ...props }: ServerSideRenderProps) {
  const postId = useSelect((select) => select(editorStore).getCurrentPostId(), []);
  const query = useMemo(
    () =>
      postId && typeof postId === 'number' ? { post_id: postId, ...urlQueryArgs } : urlQueryArgs,
    [postId, urlQueryArgs],
  );
  return <ServerSideRenderFetchView {...props} urlQueryArgs={query} />;
}

/** A request that may not be sent fails with a text alone. */
const explain = (failure: unknown): string =>
  typeof failure === 'string' ? failure : ((failure as Partial<Error> | null)?.message ?? '');

/** Milliseconds from the last change until the site is asked again. */
const patience = 500;

/** What the site has answered last. Only the latest request counts. */
function useSiteRendering(rendering: SiteRendering) {
  const [response, setResponse] = useState<string | RenderingError>();
  const [isLoading, setLoading] = useState(true);
  const asked = useRef<SiteRendering>(undefined);
  const latest = useRef<object>(undefined);
  const timer = useTimer();

  async function ask() {
    const request = {};
    latest.current = request;
    const isLatest = () => latest.current === request;
    setLoading(true);
    try {
      const answer = await apiFetch(createRequest(asked.current!));
      if (isLatest() && answer) setResponse(answer.rendered);
    } catch (failure) {
      if (isLatest()) setResponse({ error: true, errorMsg: explain(failure) });
    }
    if (isLatest()) setLoading(false);
  }

  useEffect(() => {
    if (equal(asked.current, rendering)) return;
    const isFirst = !asked.current;
    asked.current = rendering;
    if (isFirst) ask();
    else timer.start(ask, patience);
  });
  return { response, isLoading };
}

/** Whether a request has taken long. From then on a person is told of each at once. */
function useIsSlow(isLoading: boolean): boolean {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setSlow(true), 1000);
    return () => clearTimeout(timer);
  }, [isLoading]);
  return isSlow;
}

/** Draws what the site makes of a block, without knowing of any post. */
export function ServerSideRenderFetchView(props: ServerSideRenderProps) {
  const { block, attributes, httpMethod, urlQueryArgs, skipBlockSupportAttributes } = props;
  const { response, isLoading } = useSiteRendering({
    block,
    attributes,
    httpMethod,
    urlQueryArgs,
    skipBlockSupportAttributes,
  });
  const showLoader = useIsSlow(isLoading);
  const Loading = props.LoadingResponsePlaceholder;
  const Empty = props.EmptyResponsePlaceholder ?? EmptyRendering;
  const Failed = props.ErrorResponsePlaceholder ?? FailedRendering;

  const markup = response && typeof response === 'string' && (
    <MarkupPage html={response} type={props.className} />
  );
  if (isLoading && Loading)
    return (
      <Loading {...props} showLoader={showLoader}>
        {markup}
      </Loading>
    );
  return (
    // Around the markup also when nothing is loading, or its page would begin anew.
    <LoadingRendering showLoader={isLoading && showLoader}>
      {markup}
      {!isLoading && !response && <Empty {...props} />}
      {!isLoading && typeof response === 'object' && <Failed response={response} {...props} />}
    </LoadingRendering>
  );
}

const Message = ({
  className,
  children,
}: {
  readonly className?: string;
  readonly children: string;
}) => (
  <p className={clsx('page-control page-placeholder', className)} role="status">
    {children}
  </p>
);

const EmptyRendering = ({ className }: ServerSideRenderProps) => (
  <Message className={className}>{__('Block rendered as empty.')}</Message>
);

const FailedRendering = ({
  className,
  response,
}: ServerSideRenderProps & { readonly response?: RenderingError }) => (
  <Message className={className}>
    {
      // translators: %s: what has gone wrong.
      sprintf(__('Error loading block: %s'), response?.errorMsg)
    }
  </Message>
);

interface LoadingProps {
  /** The request has taken long. */
  readonly showLoader: boolean;
  readonly children?: ReactNode;
}

const LoadingRendering = ({ showLoader, children }: LoadingProps) => (
  <div aria-busy={showLoader} className="site-rendering">
    {showLoader && <Waiting />}
    <div style={{ opacity: showLoader ? 0.3 : 1 }}>{children}</div>
  </div>
);
