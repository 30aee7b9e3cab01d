#pragma once

#include <QDate>
#include <QVariantMap>

struct AtlasPlace;

// One day's weather, as guides and city pages show it. The same at each call.
QVariantMap weatherForecast(const AtlasPlace &city, QDate day, const QString &language);
