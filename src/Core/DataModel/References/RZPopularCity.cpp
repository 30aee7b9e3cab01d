/*
 * Turns one row of the popular cities table into an object whose fields are const, so the
 * initialiser list is where they get their values.
 */
#include "Core/DataModel/References/RZPopularCity.h"

RZPopularCity::RZPopularCity(qint64 id, const QString &name, const QVariantMap &row)
    : BaseType(id, name), languagecode(row.value("languagecode").toString()),
      continentId(row.value("continent_id").toInt()), label(row.value("label").toString()),
      popularityIndex(row.value("popularity_index").toInt()), countryCode(row.value("country_code").toString()),
      nrHotels(row.value("nr_hotels").toInt()), cityUfi(row.value("city_ufi").toLongLong())
{
}
