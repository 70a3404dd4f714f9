/*
 * Builds an editor around one stored text and hands on the text after each change. Loading the
 * module sets up the page canvas and the blocks. PageEditor then fills the stores with a single
 * draft before its provider renders, and Page draws the canvas, the toolbar and the notices inside
 * that provider. The toolbar and the report both work on the block store, so what a button changes
 * there is what gets reported.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { registerPageBlocks } from '@/blocks/page';
import { BlockControls } from '@/canvas';
import {
  NoticeList,
  ScrollingRow,
  SettledContext,
  Toolbar,
  ToolbarButton,
  ToolbarGroup,
} from '@/controls';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { glyphs } from '@/icons';
import { followUploads } from '@/media';
import { installPageCanvas } from '@/page';
import { useDispatch, useRegistry, useSelect } from '@/platform';
import { editor } from '@/plugin-names';
import { editorStore } from '@/post';
import { siteTheme } from '../site/theme';
import { MoveTools } from './move-tools';
import { PageBlocks } from './page-canvas';
import { useReportedPost } from './report-post';
import type { SampleProps } from './samples';
import { ThemedPage } from './themed-page';

// Both run once, when the module is loaded, so the blocks are registered before an editor from
// here is first rendered.
installPageCanvas();
registerPageBlocks();

/**
 * Made outside the component, so each render hands the provider the same object and the same
 * string.
 */
const settings = { alignWide: true, supportsLayout: true };
const features = JSON.stringify(siteTheme.settings);

interface PageEditorProps extends SampleProps {
  /** The post's stored text. */
  readonly post: string;
}

/** A small editor in a web page. It reports the post. */
export function PageEditor({ post: content, report }: PageEditorProps) {
  const { dispatch } = useRegistry();
  // The initializer runs during the first render, ahead of the provider below, so the post type
  // and the record are in the stores when the provider looks for them. An effect would come too
  // late. Later renders keep this record, so a changed post prop is not taken up.
  const [post] = useState(() => {
    const record = {
      id: 1,
      type: 'post',
      status: 'draft',
      title: { raw: '' },
      content: { raw: content },
      meta: [],
    };
    dispatch(coreStore).addEntities(getEditedPostTypes(record.type));
    dispatch(editorStore).startEditingSession(record.type, record.id);
    dispatch(coreStore).receiveEntityRecords('postType', record.type, record);
    return record;
  });
  return (
    <editor.EditorProvider
      capabilities={{}}
      post={post}
      rawFeatures={features}
      rawStyles="{}"
      settings={settings}
      useSubRegistry={false}
    >
      <Page report={report} />
    </editor.EditorProvider>
  );
}

function Page({ report }: SampleProps) {
  useReportedPost(report);
  const registry = useRegistry();
  // What followUploads returns becomes the effect's cleanup, which runs when the page unmounts or
  // the registry changes.
  useEffect(() => followUploads(registry), [registry]);
  return (
    <>
      <ThemedPage
        canvas={
          <div className="is-layout-constrained">
            <PageBlocks />
          </div>
        }
        toolbar={<Tools />}
      />
      <NoticeList />
    </>
  );
}

/** Undo and redo, and what the selected blocks bring. */
function Tools() {
  const { endStep } = useDispatch(blockEditorStore);
  return (
    <View style={{ height: 48 }}>
      <ScrollingRow>
        <SettledContext value={endStep}>
          <Toolbar label="Tools">
            <ToolbarGroup>
              <editor.EditorHistoryUndo />
              <editor.EditorHistoryRedo />
              <SelectMore />
            </ToolbarGroup>
            <MoveTools />
            <BlockControls.Slot group="block" />
            <BlockControls.Slot />
            <BlockControls.Slot group="inline" />
            <BlockControls.Slot group="other" />
          </Toolbar>
        </SettledContext>
      </ScrollingRow>
    </View>
  );
}

/** Selects the next block, too. A press with the Shift key selects all up to there. */
function SelectMore() {
  const { multiSelect } = useDispatch(blockEditorStore);
  const { first, next } = useSelect((select) => {
    const { getSelectedBlockClientIds, getNextBlockClientId } = select(blockEditorStore);
    const selected = getSelectedBlockClientIds();
    // With nothing selected, next is 0 and the button is disabled. With B and C selected out of A
    // to D, first is B and next is D, so a press selects B to D.
    return { first: selected[0], next: selected.length && getNextBlockClientId(selected.at(-1)) };
  }, []);
  return (
    <ToolbarButton
      disabled={!next}
      icon={glyphs.plusCircle}
      onClick={() => next && multiSelect(first!, next)}
      title="Select next block"
    />
  );
}
