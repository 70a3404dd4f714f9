/*
 * Shows how plug-ins fill places that lie elsewhere on the screen. Each plug-in renders an area
 * inside its own context, while the slots for pins, menu items and the open area stand in the
 * toolbar, the menu and the page frame. The scope ties areas and slots together, and the
 * preference in the menu uses it, too.
 */
import { Toolbar } from '@/controls';
import { glyphs } from '@/icons';
import {
  ActionFillButton,
  ComplementaryArea,
  PinnedItems,
  PluginContext,
  PreferenceToggleMenuItem,
} from '@/page';
import { Button, Dropdown, Menu } from '@/page/controls';
import { PageFrame } from '../page-frame';

/**
 * The name of the menu's slot starts with this as well, so the areas and the slots have to change
 * together.
 */
const scope = 'sample/screen';

/**
 * The name and the icon go into the plug-in's context; the title and the text are taken out for
 * the area.
 */
const plugins = [
  { name: 'notes', icon: glyphs.edit, title: 'Notes', text: 'Buy film before the walk.' },
  { name: 'facts', icon: glyphs.info, title: 'Facts', text: '412 words, 3 pictures.' },
];

/** What plug-ins open beside the post, from the toolbar and from a menu. */
export default function AreasSample() {
  // Both areas are called area, so the context around each is what tells them apart. The menu's
  // slot passes onClose on as onClick, which lets a chosen item close the menu.
  return (
    <div style={{ display: 'flex', flexDirection: 'column', minHeight: 0, flex: 1 }}>
      {plugins.map(({ title, text, ...plugin }) => (
        <PluginContext key={plugin.name} value={plugin}>
          <ComplementaryArea
            name="area"
            scope={scope}
            smallScreenTitle="The upper path"
            title={title}
          >
            <p style={{ padding: '0 16px' }}>{text}</p>
          </ComplementaryArea>
        </PluginContext>
      ))}
      <Toolbar label="Tools">
        <PinnedItems.Slot scope={scope} />
        <Dropdown
          label="Options"
          renderContent={({ onClose }) => (
            <Menu label="Options">
              <ActionFillButton.Slot
                aria-label="Plug-ins"
                as="div"
                fillProps={{ onClick: onClose }}
                name={`${scope}/plugin-more-menu`}
                role="group"
              />
              <PreferenceToggleMenuItem
                info="Nothing but the post"
                label="Quiet screen"
                name="isQuiet"
                scope={scope}
              />
            </Menu>
          )}
          renderToggle={({ isOpen, onToggle }) => (
            <Button aria-expanded={isOpen} icon={glyphs.menu} label="Options" onClick={onToggle} />
          )}
        />
      </Toolbar>
      <PageFrame canvas={<p style={{ padding: 16 }}>We left before the rain.</p>}>
        <ComplementaryArea.Slot scope={scope} />
      </PageFrame>
    </div>
  );
}
