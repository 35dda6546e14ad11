/*
 * Translates the weekly goal between the service's form and the app's. The answers to both getting
 * and setting a goal pass through mapCorvessaWeeklyGoalDataToWeeklyGoal, and a goal to be saved
 * goes out through its counterpart. Durations change unit on the way, while days, category types
 * and the nine flags keep their values under other names. A flag added to one direction needs its
 * match in the other, or it is lost between reading and saving.
 */
import type { CorvessaAreaCategoryType } from '@qv/device-records/routines/Routine'
import { invalidResponse } from '@qv/device-records/service/responseCodes'
import { ServiceError } from '@qv/services/http/ServiceError'
import type { WeeklyGoal } from '../goals/WeeklyGoal'

/** The weekly goal as the service writes it, in seconds instead of minutes. */
export type WeeklyGoalData = {
  days_per_week: number
  benefits: {
    restore_benefit1: boolean
    restore_benefit2: boolean
    restore_benefit3: boolean
    revitilize_benefit1: boolean
    revitilize_benefit2: boolean
    revitilize_benefit3: boolean
    recovery_benefit1: boolean
    recovery_benefit2: boolean
    recovery_benefit3: boolean
  }
  daily_category_goals: { category_type: CorvessaAreaCategoryType; duration: number }[]
}

/** Fails for what is no goal: the phone keeps what comes, in place of the one that it holds. */
export function mapCorvessaWeeklyGoalDataToWeeklyGoal({
  days_per_week,
  benefits,
  daily_category_goals,
}: WeeklyGoalData): WeeklyGoal {
  // Number.isFinite converts nothing, so null, undefined, NaN and a number written as text are all
  // refused. One bad duration refuses the whole goal; an empty list of categories passes if the
  // days are a number.
  const numbers = [days_per_week, ...daily_category_goals.map(it => it.duration)]
  if (!numbers.every(Number.isFinite)) throw new ServiceError('broken', invalidResponse)
  // Seconds are rounded to whole minutes: 100 becomes 2, since 1.67 rounds up, and would be saved
  // again as 120.
  return {
    daysPerWeek: days_per_week,
    dailyCategoryGoals: daily_category_goals.map(({ category_type, duration }) => ({
      categoryType: category_type,
      duration: Math.round(duration / 60),
    })),
    concerns: {
      restoreConcern1: benefits.restore_benefit1,
      restoreConcern2: benefits.restore_benefit2,
      restoreConcern3: benefits.restore_benefit3,
      revitilizeConcern1: benefits.revitilize_benefit1,
      revitilizeConcern2: benefits.revitilize_benefit2,
      revitilizeConcern3: benefits.revitilize_benefit3,
      recoveryConcern1: benefits.recovery_benefit1,
      recoveryConcern2: benefits.recovery_benefit2,
      recoveryConcern3: benefits.recovery_benefit3,
    },
  }
}

/**
 * Whole minutes survive the way there and back: 5 goes out as 300 and is read as 5 again.
 */
export const mapCorvessaWeeklyGoalToWeeklyGoalData = ({
  daysPerWeek,
  dailyCategoryGoals,
  concerns,
}: WeeklyGoal): WeeklyGoalData => ({
  days_per_week: daysPerWeek,
  benefits: {
    restore_benefit1: concerns.restoreConcern1,
    restore_benefit2: concerns.restoreConcern2,
    restore_benefit3: concerns.restoreConcern3,
    revitilize_benefit1: concerns.revitilizeConcern1,
    revitilize_benefit2: concerns.revitilizeConcern2,
    revitilize_benefit3: concerns.revitilizeConcern3,
    recovery_benefit1: concerns.recoveryConcern1,
    recovery_benefit2: concerns.recoveryConcern2,
    recovery_benefit3: concerns.recoveryConcern3,
  },
  daily_category_goals: dailyCategoryGoals.map(({ categoryType, duration }) => ({
    category_type: categoryType,
    duration: duration * 60,
  })),
})
