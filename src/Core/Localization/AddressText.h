#pragma once

#include <QStringList>

// Joins the parts that aren't empty with listSeparator(). In a right-to-left language each part is enclosed in Unicode
// isolates, so that the digits of a house number or postcode are displayed within their own part.
QString joinedAddress(const QStringList &parts);
// For links and other programs: without the invisible characters that joinedAddress() adds.
QString withoutIsolates(QString text);
