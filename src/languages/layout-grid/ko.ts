/*
 * Supplies the Korean texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * A gutter is '간격', the gap between columns, and padding is '안쪽 여백', the space inside. Keep the
 * two words apart, since both settings belong to this block.
 */
export default (): Translations => ({
  'No gutter': '간격 없음',
  'Changing the number of columns will reset your layout and could remove content.':
    '열 수를 변경하면 레이아웃이 초기화되고 콘텐츠가 삭제될 수 있습니다.',
  'A column used inside a Layout Grid block.': '레이아웃 그리드 블록 안에서 사용하는 열입니다.',
  '<strong>Night Ferry</strong>': '<strong>나이트 페리</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    '블록을 전체 그리드에 맞춰 정렬하고 화면 크기에 따라 배치를 바꿀 수 있습니다.',
  Huge: '크게',
  Large: '크게',
  Medium: '중간',
  Small: '작게',
  'No padding': '안쪽 여백 없음',
  Layout: '레이아웃',
  Column: '열',
  Mobile: '모바일',
  Tablet: '태블릿',
  Desktop: '데스크톱',
  'Layout Grid': '레이아웃 그리드',
});
