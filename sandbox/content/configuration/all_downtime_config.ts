/** As the editors enter it: "2027-01-06 03:00:00+00:00". */
function inDays(days: number) {
  // Counted from the moment the module loads, since the export calls this while it is built; the
  // dates do not move on afterwards.
  const date = new Date(Date.now() + days * 24 * 60 * 60 * 1000)
  // The first ten characters of the ISO form are the day in UTC, matching the +00:00. The hour is
  // fixed, so inDays(0) may already be past.
  return `${date.toISOString().slice(0, 10)} 03:00:00+00:00`
}

/** When the app is in maintenance, everywhere or in one market. */
export const all_downtime_config = {
  title: 'Downtime',
  downtime_config_referencesConnection: [
    {
      __typename: 'DowntimeConfigReference',
      app_name: 'Pelto',
      environment: 'prod',
      downtime_active: false,
      next_downtime_date: inDays(14),
      market_downtime_config: [
        { market_code: 'JP', downtime_active: false, next_downtime_date: inDays(9) },
      ],
    },
    {
      __typename: 'DowntimeConfigReference',
      app_name: 'Pelto',
      environment: 'test',
      downtime_active: true,
      next_downtime_date: inDays(0),
      market_downtime_config: null,
    },
  ],
}
