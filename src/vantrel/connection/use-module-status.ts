import { useCallback, useEffect, useMemo, useState } from 'react';
import { apiFetch } from '@/platform';
import { isSimpleSite } from '@/vantrel';
import { toSegment } from './site-rest-client';

const path = '/vantrel/v4/module/';

/** A site of the hosted service itself has all modules. What can't be asked for isn't active. */
async function isActive(moduleName: string): Promise<boolean> {
  if (isSimpleSite()) return true;
  try {
    const modules = await apiFetch({ path: `${path}all` });
    return Object.hasOwn(modules, moduleName) && Boolean(modules[moduleName].activated);
  } catch {
    return false;
  }
}

/** Whether a module of the plug-in is active on the site, and the way to switch it. */
export function useModuleStatus(moduleName?: string) {
  const [isLoadingModules, setIsLoadingModules] = useState(Boolean(moduleName));
  const [isChangingStatus, setIsChangingStatus] = useState(false);
  const [isModuleActive, setIsModuleActive] = useState(false);

  useEffect(() => {
    if (!moduleName) return;
    let isCurrent = true;
    setIsLoadingModules(true);
    isActive(moduleName).then((active) => {
      if (!isCurrent) return;
      setIsModuleActive(active);
      setIsLoadingModules(false);
    });
    return () => {
      isCurrent = false;
    };
  }, [moduleName]);

  const changeStatus = useCallback(
    async (active: boolean) => {
      if (!moduleName || active === isModuleActive) return;
      setIsChangingStatus(true);
      try {
        await apiFetch({
          path: `${path}${toSegment(moduleName)}/active`,
          method: 'POST',
          data: { active },
        });
        setIsModuleActive(active);
      } catch {
        // The module is as it was.
      }
      setIsChangingStatus(false);
    },
    [moduleName, isModuleActive],
  );

  return useMemo(
    () => ({ isLoadingModules, isChangingStatus, isModuleActive, changeStatus }),
    [isLoadingModules, isChangingStatus, isModuleActive, changeStatus],
  );
}
