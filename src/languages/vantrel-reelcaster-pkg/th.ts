import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'เพิ่มเติม',
  Title: 'ชื่อเรื่อง',
  Description: 'คำอธิบาย',
  Privacy: 'ความเป็นส่วนตัว',
});
