/*
 * Builds the en-za table, which maps source texts to this locale's wording. Besides spellings such
 * as colour and customise, many entries change only letter case, turning labels like Row count
 * into Row Count, and three failure messages lose their final full stop. Every value differs from
 * its key. The object is created on each call of the default export, and no entry relies on
 * another.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'block description\u0004Add white space between blocks and customize its height.':
    'Add white space between blocks and customise its height.',
  'block keyword\u0004horizontal-line': 'horizontal–line',
  'block description\u0004Separate your content into a multi-page experience.':
    'Separate your content into a multi–page experience.',
  'block description\u0004Set media and words side-by-side for a richer layout.':
    'Set media and words side–by–side for a richer layout.',
  'block description\u0004Display a list of your most recent posts.':
    'Display a list of your most recent posts, excluding sticky posts.',
  'block description\u0004Prompt visitors to take action with a button-style link.':
    'Prompt visitors to take action with a button–style link.',
  'Customize the width for all elements that are assigned to the center or wide columns.':
    'Customise the width for all elements that are assigned to the center or wide columns.',
  Capitalize: 'Capitalise',
  'Media file': 'Media File',
  'Justify items center': 'Justify items centre',
  'Very light gray to cyan bluish gray': 'Very light grey to cyan bluish grey',
  'Align column center': 'Align column centre',
  Color: 'Colour',
  'Learn more about embeds': 'Learn more about oEmbeds',
  'Three columns; wide center column': 'Three columns; wide centre column',
  'This color combination may be hard for people to read.':
    'This colour combination may be hard for people to read.',
  ebook: 'eBook',
  'Align text center': 'Align text centre',
  'block description\u0004Introduce new sections and organize content to help visitors (and search engines) understand the structure of your content.':
    'Introduce new sections and organise content to help visitors (and search engines) understand the structure of your content.',
  'Media settings': 'Media Settings',
  'Change alignment': 'Change Alignment',
  'Change text alignment': 'Change Text Alignment',
  'Row count': 'Row Count',
  'Column count': 'Column Count',
  'Display avatar': 'Display Avatar',
  'Number of comments': 'Number of Comments',
  'Cyan bluish gray': 'Cyan bluish grey',
  'Show download button': 'Show Download Button',
  'Link to': 'Link To',
  'Playback controls': 'Playback Controls',
  'Link settings': 'Link Settings',
  'Trashing failed': 'Binning failed',
  'Updating failed.': 'Updating failed',
  'Scheduling failed.': 'Scheduling failed',
  'Publishing failed.': 'Publishing failed',
  'Convert to regular blocks': 'Convert to Regular Block',
  'Edit link': 'Edit Link',
  'Oldest to newest': 'Oldest to Newest',
  'Newest to oldest': 'Newest to Oldest',
  'Delete column': 'Delete Column',
  'Delete row': 'Delete Row',
  'Font size': 'Font Size',
  'Grid view': 'Grid View',
  'List view': 'List View',
  'Heading settings': 'Heading Settings',
  'Crop images': 'Crop Images',
  'Fixed background': 'Fixed Background',
  'Show hierarchy': 'Show Hierarchy',
  'Reusable blocks': 'Reusable Blocks',
  'HTML anchor': 'HTML Anchor',
  'Align center': 'Align centre',
  Comment: 'Comments',
});
