/**
 * Checks postal codes against their country's format and finds the region a code lies in from its
 * first characters. Both functions read one table keyed by country: isPostalCode looks at the
 * format alone, while regionOf tests the format first and then walks the country's region list in
 * order. The lists are plain text that is split again on each call, so their punctuation and order
 * matter as much as their contents.
 */
type Area = {
  /**
   * Anchored at both ends, so a code with extra characters before or after it does not fit.
   */
  pattern: RegExp
  /** Each region as forms store it, with the beginnings of its codes; the first that fits counts. */
  regions?: string
}

/**
 * In a region list a comma ends a region and single spaces separate its name from its ranges. Line
 * breaks may stand only after a comma, where trim removes them. Both ends of a range need the same
 * length, because the code is cut to the length of the first.
 */
const areas: Record<string, Area> = {
  US: {
    pattern: /^\d{5}(-\d{4})?$/,
    regions: `AL 350-369, AK 995-999, AZ 850-865, AR 716-729, CA 900-961, CO 800-816, CT 060-069,
      DE 197-199, DC 200-205, FL 320-349, GA 300-319 398-399, HI 967-968, ID 832-838, IL 600-629,
      IN 460-479, IA 500-528, KS 660-679, KY 400-427, LA 700-714, ME 039-049, MD 206-219,
      MA 010-027 055, MI 480-499, MN 550-567, MS 386-397, MO 630-658, MT 590-599, NE 680-693,
      NV 889-898, NH 030-038, NJ 070-089, NM 870-884, NY 005 100-149, NC 270-289, ND 580-588,
      OH 430-459, OK 730-749, OR 970-979, PA 150-196, PR 006-009, RI 028-029, SC 290-299,
      SD 570-577, TN 370-385, TX 750-799 885, UT 840-847, VT 050-059, VA 201 220-246, WA 980-994,
      WV 247-268, WI 530-549, WY 820-831`,
  },
  CA: {
    pattern: /^[A-Z]\d[A-Z] \d[A-Z]\d$/i,
    regions: `NL A, NS B, PE C, NB E, QC G-J, ON K-P, MB R, SK S, AB T, BC V, NT X, YT Y`,
  },
  AU: {
    pattern: /^\d{4}$/,
    regions: `ACT 260-261 290-291, NSW 2, VIC 3 8, QLD 4 9, SA 5, WA 6, TAS 7, NT 08`,
  },
  NZ: { pattern: /^\d{4}$/ },
  GB: { pattern: /^[A-Z]{1,2}\d[A-Z\d]?\s?\d[A-Z]{2}$/i },
  DE: { pattern: /^\d{5}$/ },
  KR: { pattern: /^\d{5}$/ },
  BN: { pattern: /^[A-Z]{2}\d{4}$/i, regions: `BM B, BE K, TU T, TE P` },
  ID: {
    pattern: /^\d{5}$/,
    regions: `JK 10-14, BT 15 42, JB 16-17 40-46, YO 55, JT 50-59, JI 60-69, KS 70-72, KT 73-74,
      KI 75-77, KB 78-79, SU 20-22, AC 23-24, SB 25-27, RI 28, KR 29, SS 30-32, BB 33, LA 34-35,
      JA 36-37, BE 38-39, BA 80-82, NB 83-84, NT 85-87, SN 90-92, SG 93, ST 94, SA 95, GO 96, MA 97,
      PA 98-99`,
  },
  MY: {
    pattern: /^\d{5}$/,
    regions: `PL 01-02, KD 05-09, PG 10-14, KN 15-18, TR 20-24, PH 25-28 39 69, PK 30-36, PJ 62,
      SL 40-48 63-68, KL 50-60, NS 70-73, ME 75-78, JH 79-86, LB 87, SB 88-91, SW 93-98`,
  },
  JP: {
    pattern: /^\d{3}-\d{4}$/,
    regions: `05 01, 03 02, 02 03, 01 00-09, 13 10-20, 14 21-25, 12 26-29, 08 30-31, 09 32, 11 33-36,
      10 37, 20 38-39, 19 40, 22 41-43, 23 44-49, 21 50, 24 51, 25 52, 27 53-59, 26 60-62, 29 63,
      30 64, 28 65-67, 31 68, 32 69, 33 70-71, 34 72-73, 35 74-75, 37 76, 36 77, 39 78, 38 79,
      40 80-83, 41 84, 42 85, 43 86, 44 87, 45 88, 46 89, 47 90, 18 91, 17 92, 16 93, 15 94-95,
      07 96-97, 04 98, 06 99`,
  },
  MX: {
    pattern: /^\d{5}$/,
    regions: `CDMX 00-16, AGS 20, BC 21-22, BCS 23, CAM 24, COAH 25-27, COL 28, CHIS 29-30,
      CHIH 31-33, DGO 34-35, GTO 36-38, GRO 39-41, HGO 42-43, JAL 44-49, MEX 50-57, MICH 58-61,
      MOR 62, NAY 63, NL 64-67, OAX 68-71, PUE 72-75, QRO 76, QROO 77, SLP 78-79, SIN 80-82, SON 83-85,
      TAB 86, TAMPS 87-89, TLAX 90, VER 91-96, YUC 97, ZAC 98-99`,
  },
}

/**
 * A country without an entry accepts any code, since there is no format to test against.
 */
export const isPostalCode = (country: string, code: string) =>
  areas[country]?.pattern.test(code) ?? true

/** Where a postal code lies, as far as the country has regions; undefined for a code of nowhere */
export function regionOf(country: string, code: string): string | undefined {
  // Here a country without an entry gives undefined, although isPostalCode accepts its codes.
  const area = areas[country]
  if (!area?.pattern.test(code)) return undefined
  // A code that fits in a country without a list, such as GB, still gives a string, which keeps it
  // apart from the undefined of a code that does not fit.
  if (!area.regions) return ''
  const regions = area.regions.split(',').map(text => text.trim().split(' '))
  // Order decides where ranges overlap: the Australian code 2600 fits both "ACT 260-261" and "NSW
  // 2", and gives ACT because that stands first.
  const found = regions.find(([, ...ranges]) =>
    ranges.some(range => {
      // A range without a dash is its own end. For the US code 84601 and "840-847" the start is
      // "846", which lies between the two as text, so the region is UT. Comparing text also serves
      // letters such as "G-J"; the upper case is needed because some patterns accept small
      // letters.
      const [from = '', to = from] = range.split('-')
      const start = code.toUpperCase().slice(0, from.length)
      return from <= start && start <= to
    }),
  )
  // A code can have the right format and still lie in no range: 96201 falls between CA, which ends
  // at 961, and HI, which begins at 967.
  return found?.[0]
}
