import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Xem thêm',
  Title: 'Tiêu đề',
  Description: 'Mô tả',
  Privacy: 'Quyền riêng tư',
});
