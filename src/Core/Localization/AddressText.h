#pragma once

#include <QStringList>

// Joins the parts of an address. In right-to-left languages each part gets its own direction, so that the house number
// stays with its street and the postcode doesn't move to another part.
QString joinedAddress(const QStringList &parts);
// For links and other programs: without the invisible characters that joinedAddress() adds.
QString withoutIsolates(QString text);
