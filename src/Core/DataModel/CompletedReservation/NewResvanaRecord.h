#pragma once

#include <QVariantMap>

class RZCompletedResvana;

// The saved form of a reservation that was just made, from what the device knows about it. It has "pending" until the
// server's record replaces it.
QVariantMap savedDictionaryOfNewResvana(const RZCompletedResvana &made);
