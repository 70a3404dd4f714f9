import { createRoot } from 'react-dom/client';
import { Bar, readSettings } from './bar';

const frame = document.querySelector('iframe')!;

/** The phone in the frame and this page have the same host. */
Object.defineProperty(window, 'host', { get: () => frame.contentWindow!.host });

const bar = createRoot(document.getElementById('bar')!);
frame.addEventListener('load', () => bar.render(<Bar phoneDocument={frame.contentDocument!} />));

const isPhone = matchMedia('(hover: none) and (pointer: coarse)').matches;
const { platform, scheme } = readSettings();
const hasGallery = new URL(location.href).searchParams.has('gallery');
frame.src = `phone.html?start=manual&platform=${platform}&scheme=${scheme}${isPhone ? '&real' : ''}${hasGallery ? '&gallery' : ''}`;
