export { Toolbar, ToolbarButton, ToolbarDropdownMenu, ToolbarGroup } from './toolbar';
