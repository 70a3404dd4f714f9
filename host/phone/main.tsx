import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { choosePhoneOf } from './chosen-phone';
import { createHost } from './host';
import { offerTiledGallery } from './offer-gallery';
import { PhoneScreen } from './phone-screen';

const settings = new URL(location.href).searchParams;

choosePhoneOf(settings);
if (settings.has('gallery')) offerTiledGallery();
window.host = createHost(document.getElementById('editor')!);
// The editor reads how much room the phone leaves it.
flushSync(() =>
  createRoot(document.getElementById('host')!).render(
    // A real phone has a clock and a keyboard of its own.
    <PhoneScreen isPlayed={!settings.has('real')} />,
  ),
);
if (settings.get('start') !== 'manual') window.host.start();
