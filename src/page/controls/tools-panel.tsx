import { clsx } from 'clsx';
import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { glyphs } from '@/icons';
import { __, sprintf } from '@/platform';
import { Button } from './button';
import { Dropdown } from './dropdown';
import { Flex } from './flex';
import { Menu, MenuItem } from './menu';

/** What the panel knows of an item: it lists all of them in its menu. */
interface Tool {
  readonly hasValue: boolean;
  readonly isShownByDefault: boolean;
  readonly reset: () => void;
}
type Tools = ReadonlyMap<string, Tool>;

/** Takes the values of one group out of whatever a panel changes. */
export type ResetAllFilter<Value = any> = (value: Value) => Value;

interface ToolsOfPanel {
  readonly panelId?: string;
  /** Names of the items in sight, in their order. */
  readonly shown: readonly string[];
  readonly setTool: (label: string, tool?: Tool) => void;
  readonly filters: Set<ResetAllFilter>;
}

const ToolsContext = createContext<ToolsOfPanel | undefined>(undefined);

export interface ToolsPanelProps {
  readonly label: string;
  /** Whose settings these are: for another one the panel begins anew. */
  readonly panelId?: string;
  /** Gets the filters of all that `useResetAllFilter` has added inside. */
  readonly resetAll: (filters: readonly ResetAllFilter[]) => void;
  readonly className?: string;
  readonly children?: ReactNode;
}

/** Settings of which a person sees those that are used; a menu brings the others, and resets them. */
export const ToolsPanel = (props: ToolsPanelProps) => <ToolsOf key={props.panelId} {...props} />;

function ToolsOf({ label, panelId, resetAll, className, children }: ToolsPanelProps) {
  const [tools, setTools] = useState<Tools>(new Map());
  /** Items that have had a value or were asked for stay in sight without one. */
  const [added, setAdded] = useState<ReadonlySet<string>>(new Set());
  const [filters] = useState(() => new Set<ResetAllFilter>());

  const [setTool] = useState(() => (name: string, tool?: Tool) => {
    setTools((former) => {
      const next = new Map(former);
      if (tool) next.set(name, tool);
      else next.delete(name);
      return next;
    });
    if (tool?.hasValue) setAdded((former) => new Set(former).add(name));
  });
  const panel = useMemo((): ToolsOfPanel => {
    const shown = [...tools].filter(([name, tool]) => tool.isShownByDefault || added.has(name));
    return { panelId, shown: shown.map(([name]) => name), setTool, filters };
  }, [panelId, tools, added, setTool, filters]);

  function toggle(name: string, tool: Tool) {
    const next = new Set(added);
    if (!next.delete(name)) next.add(name);
    if (tool.hasValue) tool.reset();
    setAdded(next);
  }

  return (
    <section
      aria-label={label}
      className={clsx('page-control page-panel-body', !tools.size && 'is-empty', className)}
    >
      <Flex justify="space-between">
        <h2 className="page-title">{label}</h2>
        <ToolsMenu
          added={added}
          label={label}
          onResetAll={() => {
            resetAll([...filters]);
            setAdded(new Set());
          }}
          onToggle={toggle}
          tools={tools}
        />
      </Flex>
      <ToolsContext value={panel}>
        <div className="page-rows">{children}</div>
      </ToolsContext>
    </section>
  );
}

interface ToolsMenuProps {
  readonly label: string;
  readonly tools: Tools;
  /** Names of the items that were brought into sight. */
  readonly added: ReadonlySet<string>;
  readonly onToggle: (name: string, tool: Tool) => void;
  readonly onResetAll: () => void;
}

const ToolsMenu = ({ label, tools, added, onToggle, onResetAll }: ToolsMenuProps) => (
  <Dropdown
    popoverProps={{ placement: 'bottom-end' }}
    renderContent={({ onClose }) => (
      <Menu label={label}>
        {[...tools].map(([name, tool]) =>
          tool.isShownByDefault ? (
            <MenuItem key={name} disabled={!tool.hasValue} onClick={tool.reset}>
              {sprintf(__('Reset %s'), name)}
            </MenuItem>
          ) : (
            <MenuItem
              key={name}
              icon={added.has(name) ? glyphs.check : undefined}
              isSelected={added.has(name)}
              onClick={() => onToggle(name, tool)}
              role="menuitemcheckbox"
            >
              {name}
            </MenuItem>
          ),
        )}
        <MenuItem
          onClick={() => {
            onResetAll();
            onClose();
          }}
        >
          {__('Reset all')}
        </MenuItem>
      </Menu>
    )}
    renderToggle={({ isOpen, onToggle: toggle }) => (
      <Button
        aria-expanded={isOpen}
        aria-haspopup="menu"
        icon={glyphs.moreHorizontalMobile}
        label={__('More options')}
        onClick={toggle}
      />
    )}
  />
);

export interface ToolsPanelItemProps {
  readonly label: string;
  readonly hasValue: () => boolean;
  /** Takes the value away. */
  readonly onDeselect?: () => void;
  readonly isShownByDefault?: boolean;
  /** An item of another panel stays out of sight. */
  readonly panelId?: string;
  readonly className?: string;
  readonly children?: ReactNode;
}

export function ToolsPanelItem(props: ToolsPanelItemProps) {
  const { label, onDeselect, isShownByDefault = false, panelId, className, children } = props;
  const panel = useContext(ToolsContext);
  const isOther = panelId !== undefined && panel?.panelId !== panelId;
  const hasValue = props.hasValue();
  const setTool = panel?.setTool;
  const latest = useRef(onDeselect);
  latest.current = onDeselect;
  useLayoutEffect(() => {
    const reset = () => latest.current?.();
    if (!isOther) setTool?.(label, { hasValue, isShownByDefault, reset });
  }, [setTool, isOther, label, hasValue, isShownByDefault]);
  useLayoutEffect(() => () => setTool?.(label), [setTool, label]);

  const { shown = [] } = panel ?? {};
  if (isOther || !shown.includes(label)) return null;
  const place = { first: shown[0] === label, last: shown.at(-1) === label };
  return <div className={clsx(className, place)}>{children}</div>;
}

/** Has "Reset all" of the panel around take away what the filter does. */
export function useResetAllFilter(filter: ResetAllFilter | undefined): void {
  const filters = useContext(ToolsContext)?.filters;
  const latest = useRef(filter);
  latest.current = filter;
  useLayoutEffect(() => {
    const apply: ResetAllFilter = (value) => latest.current?.(value) ?? value;
    filters?.add(apply);
    return () => void filters?.delete(apply);
  }, [filters]);
}
