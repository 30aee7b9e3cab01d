#pragma once

#include <QStringList>

// What a guide says about the city as a whole, and about its country.
struct RZGuideCityOverview
{
    qint64 cityUFI = 0;
    QString cityName;
    QStringList photoPaths;
    QString cityHeaderString, cityShortDescription;
    QString greetingString; // in the local language
    QStringList localLanguages;
    QString localCurrencyCode;
    QString localTimezoneGMTOffset; // "+05:30" or "+0530"
    QString phonePrefix;
    QString socketTypeString, socketVoltageString;
    QString tippingInfo;
    QStringList dosAndDonts;
};
