#pragma once

#include <QStringList>

class Hotel;

// The amenities that matter to business travellers. Each is named by its glyph in the icon font.
const QStringList &businessFacilityIcons();

// Offered free of charge.
bool activeStatusForFacilityIcon(const Hotel &hotel, const QString &icon);
// Offered at a charge; it can be offered free as well.
bool activeStatusForPaidFacilityIcon(const Hotel &hotel, const QString &icon);
// Not cached, because breakfast and free cancellation change with the dates.
QStringList businessFacilitiesForHotel(const Hotel &hotel, bool includingPaid, const QStringList &excluded = {});

QString titleForBBFacilityIcon(const Hotel &hotel, const QString &icon);
QString descriptionForBBFacilityIcon(const Hotel &hotel, const QString &icon);
