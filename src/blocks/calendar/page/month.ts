/** The month that a calendar shows, by its date in the place where the person is. */
export function getMonth(date: string | undefined) {
  const day = new Date(date ?? '');
  return Number.isNaN(day.getTime())
    ? undefined
    : { year: day.getFullYear(), month: day.getMonth() + 1 };
}
