/*
 * Lays out pictures in several states, placeholders, and players for sound and film. One address
 * in state feeds the URL field and the pictures, apart from one that asks for a fixed file. The
 * field, the replace flow and the first placeholder set that address through change, which also
 * reports it.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { AudioPlayer, Badge, Image, MediaPlaceholder, VideoPlayer } from '@/media';
import { blockEditor } from '@/plugin-names';
import { URLInput } from '@/text';
import type { SampleProps } from '../samples';

/**
 * Gives an absolute address below the page's base address.
 */
const file = (name: string) => new URL(`media/${name}`, document.baseURI).href;

/**
 * Each entry is spread over an Image below. Its alt is also the React key, so no two may be alike,
 * and url is set after the spread, so an entry cannot replace it.
 */
const states = [
  { alt: 'Selected', isSelected: true },
  { alt: 'Uploading', isUploadInProgress: true },
  { alt: 'Failed', isUploadFailed: true, retryMessage: 'Failed.\nTap for more info.' },
  { alt: 'Cropped', focalPoint: { x: 0.2, y: 0.5 }, style: { height: 200, width: 120 } },
] as const;

/**
 * Both audio players spread this. The second sets isUploadFailed after the spread, which overrides
 * the false here.
 */
const audio = { isUploadInProgress: false, isUploadFailed: false, isSelected: true };

/** Pictures, sound and film, and what stands in their place. */
export default function MediaSample({ report }: SampleProps) {
  const [url, setUrl] = useState(file('lighthouse.svg'));
  // Needs a string, so the callbacks that receive a medium pass a blank one when it has no url.
  const change = (next: string) => {
    report(next);
    setUrl(next);
  };
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 16 }}>
      <URLInput autoFocus={false} onChange={change} value={url} />
      <blockEditor.MediaReplaceFlow
        allowedTypes={['image']}
        onSelect={({ url }) => change(url ?? '')}
      />
      <Badge label="Badge">
        <Image
          alt="A picture"
          editButton={false}
          onImageDataLoad={({ width, height }) => report([width, height])}
          url={url}
        />
      </Badge>
      {states.map((state) => (
        <Image key={state.alt} openMediaOptions={() => report('replace')} {...state} url={url} />
      ))}
      <Image alt="Not there" url={file('nothing.png')} />
      <MediaPlaceholder
        allowedTypes={['image']}
        icon={<Icon icon={glyphs.image} />}
        onSelect={({ url }) => change(url ?? '')}
        onSelectURL={change}
      />
      <View style={{ width: 120 }}>
        <MediaPlaceholder
          allowedTypes={['image', 'video']}
          isAppender
          multiple
          onSelect={(media) => report(media.length)}
        />
      </View>
      <AudioPlayer {...audio} attributes={{ src: file('waves.wav') }} />
      <AudioPlayer {...audio} attributes={{ src: 'a/My%20Song.mp3' }} isUploadFailed />
      <VideoPlayer isSelected source={{ uri: file('tide.webm') }} style={{ height: 200 }} />
    </ScrollView>
  );
}
