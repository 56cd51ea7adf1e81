/** The names under which the classes of weathers are registered, by weather id. */
export const WeatherClassTable = {
  weatherClass: new Map<string, string>(),
};
