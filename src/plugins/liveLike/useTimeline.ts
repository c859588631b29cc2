import { useEffect, useRef, useState } from 'react';
import { uniqBy } from '#/lib/arrays';
import { getPostedWidgets } from '../engagement/api';
import {
  addProgramListener,
  type ProgramListener,
  removeProgramListener,
} from '../engagement/programListeners';
import type { WidgetSummary } from '../engagement/types';
import { useRequest } from '../useRequest';

type FirstPage = Awaited<ReturnType<typeof getPostedWidgets>>;

/** What was added around a first page. */
interface Additions {
  firstPage?: FirstPage;
  newer: WidgetSummary[];
  older: WidgetSummary[];
  done?: boolean;
  hasPageFailed?: boolean;
}

export type Timeline = ReturnType<typeof useTimeline>;

const NONE: Additions = { newer: [], older: [] };

/** A programme's widgets, newest first. Nothing is read without a profile. */
export function useTimeline(programId: string | undefined, profileId: string | undefined) {
  const source = profileId && programId;
  const { value: firstPage, ...request } = useRequest(`${programId}/${profileId}`, async () =>
    source ? getPostedWidgets({ programId: source }) : undefined,
  );
  const [additions, setAdditions] = useState(NONE);
  const loadingFor = useRef<FirstPage>(undefined);
  const {
    newer,
    older,
    done = firstPage?.done,
    hasPageFailed = false,
  } = additions.firstPage === firstPage ? additions : NONE;

  useEffect(() => {
    if (!source || !firstPage) return undefined;
    setAdditions({ ...NONE, firstPage });
    const listener: ProgramListener = ({ message }) =>
      setAdditions(last => ({ ...last, newer: [message, ...last.newer] }));
    addProgramListener({ programId: source }, listener);
    return () => removeProgramListener({ programId: source }, listener);
  }, [source, firstPage]);

  const fetchMore = async () => {
    if (!firstPage || loadingFor.current === firstPage) return;
    const update = (change: (last: Additions) => Partial<Additions>) =>
      setAdditions(last => (last.firstPage === firstPage ? { ...last, ...change(last) } : last));
    loadingFor.current = firstPage;
    update(() => ({ hasPageFailed: false }));
    const page = await firstPage.next().catch(() => undefined);
    loadingFor.current = undefined;
    update(last =>
      page
        ? { older: [...last.older, ...page.value.widgets], done: page.done }
        : { hasPageFailed: true },
    );
  };

  // A repeat of a listed widget stays where it is, whether it is announced or on the next page.
  const listed = uniqBy([...(firstPage?.widgets ?? []), ...older], 'id');
  const added = uniqBy(newer, 'id').filter(({ id }) => !listed.some(widget => widget.id === id));
  return {
    ...request,
    widgets: [...added, ...listed],
    canFetchMore: !!firstPage && !done && !hasPageFailed,
    hasPageFailed,
    fetchMore,
  };
}
