/**
 * Turns a text table of towns into places and finds them by postal code or by country. The table
 * is parsed once, when the module loads, and both lookups go through it from the top, so the order
 * of the rows matters: the first match wins, and the first row of a country is what `capitalOf`
 * gives, Provo for the US. `findPlace` compares beginnings, so "DE 10" covers 10115. Both return
 * undefined when nothing fits.
 */
export type Place = {
  country: string
  /** A postal code, or how the codes of a whole town begin */
  code: string
  city: string
  /**
   * Empty where the row names none. A name can occur twice, as "Del Valle Centro" does for 03100,
   * so it is no unique key.
   */
  districts: string[]
  /**
   * In degrees, negative south of the equator
   */
  latitude: number
  /**
   * In degrees, negative west of Greenwich
   */
  longitude: number
}

/** Country and code, city, districts, and where it lies */
const rows = `
US 84601 | Provo | | 40.234 -111.659
US 84103 | Salt Lake City | | 40.776 -111.876
US 98101 | Seattle | | 47.611 -122.335
US 10001 | New York | | 40.750 -73.997
US 90012 | Los Angeles | | 34.061 -118.239
US 60601 | Chicago | | 41.886 -87.619
US 78701 | Austin | | 30.271 -97.742
CA H2K | Montréal | | 45.530 -73.555
CA M5V | Toronto | | 43.643 -79.395
CA V6B | Vancouver | | 49.279 -123.114
AU 2000 | Sydney | | -33.868 151.207
AU 3000 | Melbourne | | -37.814 144.963
NZ 1010 | Auckland | | -36.849 174.765
NZ 6011 | Wellington | | -41.289 174.777
GB SW1 | London | | 51.498 -0.137
GB M1 | Manchester | | 53.478 -2.234
GB EH1 | Edinburgh | | 55.951 -3.190
DE 10 | Berlin | | 52.520 13.405
DE 20 | Hamburg | | 53.551 9.994
DE 50 | Köln | | 50.938 6.957
DE 60 | Frankfurt am Main | | 50.111 8.682
DE 80 | München | | 48.137 11.576
KR 04631 | Seoul | | 37.558 126.985
JP 100-0001 | 千代田区 | 千代田 | 35.685 139.753
JP 150-0001 | 渋谷区 | 神宮前 | 35.670 139.706
JP 220-0012 | 横浜市西区 | みなとみらい | 35.458 139.632
JP 530-0001 | 大阪市北区 | 梅田 | 34.702 135.495
JP 060-0001 | 札幌市中央区 | 北一条西 | 43.063 141.347
JP 810-0001 | 福岡市中央区 | 天神 | 33.591 130.399
MX 01000 | Ciudad de México | San Ángel | 19.346 -99.190
MX 03100 | Ciudad de México | Del Valle Centro, Insurgentes San Borja, Del Valle Centro | 19.384 -99.170
MX 06600 | Ciudad de México | Juárez | 19.427 -99.162
MX 06700 | Ciudad de México | Roma Norte | 19.419 -99.162
MX 44100 | Guadalajara | Guadalajara Centro | 20.676 -103.347
MX 45050 | Zapopan | La Calma, Ciudad de los Niños, Miraflores | 20.643 -103.420
MX 64000 | Monterrey | Monterrey Centro | 25.670 -100.310
MX 97000 | Mérida | Mérida Centro | 20.967 -89.624
ID 10110 | Jakarta Pusat | | -6.176 106.827
ID 12190 | Jakarta Selatan | | -6.226 106.808
ID 40111 | Bandung | | -6.917 107.610
ID 60271 | Surabaya | | -7.263 112.745
ID 80361 | Badung | | -8.722 115.177
MY 50450 | Kuala Lumpur | | 3.155 101.720
MY 10200 | George Town | | 5.416 100.338
MY 80000 | Johor Bahru | | 1.463 103.764
MY 93000 | Kuching | | 1.557 110.344
BN BS8811 | Bandar Seri Begawan | | 4.890 114.942
BN KA1131 | Kuala Belait | | 4.583 114.183
`

/**
 * Without the outer `trim`, the line breaks at both ends of the table would become two places with
 * no country and no code.
 */
const places: readonly Place[] = rows
  .trim()
  .split('\n')
  .map(row => {
    // The columns count by position, so a town without districts still needs its empty column;
    // otherwise its coordinates would be read as districts.
    const [start = '', city = '', districts = '', position = ''] = row
      .split('|')
      .map(it => it.trim())
    // Exactly one space may stand between the numbers: a second one would yield an empty part,
    // which `Number` turns into a longitude of 0.
    const [latitude = 0, longitude = 0] = position.split(' ').map(Number)
    return {
      country: start.slice(0, 2),
      code: start.slice(3),
      city,
      districts: districts ? districts.split(',').map(it => it.trim()) : [],
      latitude,
      longitude,
    }
  })

/** The town to which a postal code belongs, if it is one of the few that the sandbox knows */
export const findPlace = (country: string, postalCode: string) =>
  places.find(place => place.country === country && postalCode.toUpperCase().startsWith(place.code))

/** Where a map of a country begins as long as nothing better is known */
export const capitalOf = (country: string) => places.find(place => place.country === country)
