import { useState } from 'react';
import { mediaSources } from '@/host-bridge';
import { fileAddress, listSiteFiles, type MediaFile, mediaType, phoneFiles } from '../site/library';
import { present, Screen } from './dialogs';
import './media-picker.css';

const titles: Readonly<Record<string, string>> = {
  [mediaSources.deviceLibrary]: 'Photos',
  [mediaSources.deviceCamera]: 'Camera',
  [mediaSources.siteMediaLibrary]: 'Media library',
};

interface PickerProps {
  readonly title: string;
  readonly files: readonly MediaFile[];
  readonly multiple: boolean;
  readonly close: (files?: readonly MediaFile[]) => void;
}

function Picker({ title, files, multiple, close }: PickerProps) {
  const [picked, setPicked] = useState<readonly MediaFile[]>([]);
  const pick = (file: MediaFile) => {
    if (!multiple) close([file]);
    else if (picked.includes(file)) setPicked(picked.filter((other) => other !== file));
    else setPicked([...picked, file]);
  };
  const add = multiple && (
    <button type="button" disabled={!picked.length} onClick={() => close(picked)}>
      Add
    </button>
  );
  return (
    <Screen title={title} onClose={() => close()} action={add || undefined}>
      <div className="picker">
        {files.map((file) => (
          <button
            key={file.file}
            type="button"
            aria-label={file.title}
            aria-pressed={picked.includes(file)}
            onClick={() => pick(file)}
          >
            <Thumbnail file={file} />
            {picked.includes(file) && <b>{picked.indexOf(file) + 1}</b>}
          </button>
        ))}
        {!files.length && <p>There is nothing of this kind here.</p>}
      </div>
    </Screen>
  );
}

function Thumbnail({ file }: { file: MediaFile }) {
  const type = mediaType(file);
  if (type === 'image') return <img src={fileAddress(file)} alt="" />;
  if (type === 'video') return <video src={fileAddress(file)} muted />;
  return <span>{file.title}</span>;
}

/** Lets the person pick files of these types; settles with nothing when they don't. */
export function pickMedia(source: string, types: readonly string[], multiple: boolean) {
  const isOnSite = source === mediaSources.siteMediaLibrary;
  const files = (isOnSite ? listSiteFiles() : phoneFiles).filter(
    (file) => types.includes('any') || types.includes(mediaType(file)),
  );
  const title = titles[source] ?? 'Free pictures';
  return present<readonly MediaFile[]>((close) => (
    <Picker {...{ title, files, multiple, close }} />
  ));
}
