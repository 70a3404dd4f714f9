/*
 * Connects the analytics service to the user in the connection store. The hook reads the status
 * and the user, introduces the user to `analytics` once all the needed details are there, and
 * gives views a `recordEvent` that depends on a known user.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useSelect } from '@/platform';
import { analytics } from './analytics';
import { connectionStore } from './store';

interface AnalyticsOptions {
  /** Without a name no page view is recorded. */
  readonly pageViewEventName?: string;
  readonly pageViewNamespace?: string;
  readonly pageViewSuffix?: string;
  readonly pageViewEventProperties?: Record<string, unknown>;
}

/** Records what a connected user does, and once that the view was seen. */
export function useAnalytics({
  pageViewEventName,
  pageViewNamespace = 'vantrel',
  pageViewSuffix = 'page_view',
  pageViewEventProperties,
}: AnalyticsOptions = {}) {
  const { isRegistered, isUserConnected, ID, login, blogId } = useSelect((select) => {
    const store = select(connectionStore);
    return { ...store.getConnectionStatus(), ...store.getQzhubUser(), blogId: store.getBlogId() };
  }, []);
  const isKnown = Boolean(isUserConnected && ID && login);

  const recordEvent = useCallback(
    async (name: string, properties?: Record<string, unknown>) => {
      // Events of an unknown user are dropped without an error, so callers needn't check first.
      if (isKnown) analytics.pellora.recordEvent(name, properties);
    },
    [isKnown],
  );

  // Stands before the page view's effect because effects run in order: when both are due after one
  // render, the user is introduced first.
  useEffect(() => {
    if (isUserConnected && ID && login && blogId)
      analytics.initialize(ID, login, { blog_id: blogId });
  }, [blogId, ID, login, isUserConnected]);

  const isPageViewRecorded = useRef(false);
  // Has no dependency list, so it looks again after each render until the site is registered; the
  // ref then stops it. A name of "admin" gives "vantrel_admin_page_view".
  useEffect(() => {
    if (!pageViewEventName || !isRegistered || isPageViewRecorded.current) return;
    isPageViewRecorded.current = true;
    recordEvent(
      `${pageViewNamespace}_${pageViewEventName}_${pageViewSuffix}`,
      pageViewEventProperties,
    );
  });

  return { recordEvent, pellora: analytics.pellora };
}
