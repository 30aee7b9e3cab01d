#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QTimeZone>
#include <QVariantMap>

// The content of a ".pkpass" file for the reservation that the server has sent these values for. It has no signature,
// which needs a certificate for such passes, and which wallets on a desktop don't ask for. Null on failure.
QByteArray walletPass(const QVariantMap &values, const CLLocationCoordinate2D &place, const QTimeZone &zone);
