import type { Translations } from '../catalogue';

export default (): Translations => ({
  images: 'hình ảnh',
  'Remove image': 'Gỡ ảnh',
  'Contact Info': 'Thông tin liên hệ',
  'Email Address': 'Địa chỉ thư điện tử (Email)',
  Email: 'Thư điện tử',
});
