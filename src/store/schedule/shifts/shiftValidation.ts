import i18n from '@/core/i18n';

// Each check of the shift forms gives the message to show, or nothing when the value passes.

export const validateHasRoles = (roles: readonly {count: number}[]) =>
  roles.reduce((sum, {count}) => sum + count, 0) === 0 ? i18n.t('There must be at least one role') : undefined;

export const validateBreak = (minutes: string) => {
  if (!minutes.trim() || Number.isNaN(Number(minutes))) return i18n.t('Break time has to be a number');
  return Number(minutes) < 0 ? i18n.t('Break time cannot be a negative number') : undefined;
};

export const validateHasDays = (days?: readonly unknown[]) =>
  days?.length === 0 ? i18n.t('There must be at least one day selected') : undefined;

export const validateShiftCategory = (shiftCategoryId?: string | null) =>
  shiftCategoryId === null ? i18n.t('There must be a chosen shift category') : undefined;
