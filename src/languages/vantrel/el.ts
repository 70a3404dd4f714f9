import type { Translations } from '../catalogue';

export default (): Translations => ({
  'block search term\u0004mosaic': 'μωσαϊκό',
  'block search term\u0004circle': 'κύκλος',
  Grow: 'Ανάπτυξη',
  Earn: 'Έσοδα',
  'block search term\u0004columns': 'στήλες',
  'Rounded corners': 'Στρογγυλεμένες γωνίες',
  'Move image forward': 'Μετακίνηση εικόνας μπροστά',
  'Move image backward': 'Μετακίνηση εικόνας πίσω',
  'block search term\u0004photos': 'φωτογραφίες',
  'block search term\u0004address': 'διεύθυνση',
  'block search term\u0004phone': 'τηλέφωνο',
  'block search term\u0004message': 'μήνυμα',
  'block search term\u0004image': 'εικόνα',
  images: 'Εικόνες',
  'Remove image': 'Αφαίρεση εικόνας',
  'Contact Info': 'Στοιχεία επικοινωνίας',
  'Email Address': 'Διεύθυνση email',
  Email: 'Email',
});
