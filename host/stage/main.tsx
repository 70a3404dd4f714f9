import { createRoot } from 'react-dom/client';
import { Bar } from './bar';

const frame = document.querySelector('iframe')!;

/** The phone in the frame and this page have the same host. */
Object.defineProperty(window, 'host', { get: () => frame.contentWindow!.host });

frame.addEventListener('load', () =>
  createRoot(document.getElementById('bar')!).render(
    <Bar phoneDocument={frame.contentDocument!} />,
  ),
);

const isPhone = matchMedia('(hover: none) and (pointer: coarse)').matches;
frame.src = `phone.html?start=manual${isPhone ? '&real' : ''}`;
