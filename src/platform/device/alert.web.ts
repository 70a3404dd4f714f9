import { __ } from '@/platform';
import { showDialog } from './dialog';

export function showAlert(title: string, message?: string): void {
  showDialog({ title, message, buttons: [{ label: __('OK') }] });
}
