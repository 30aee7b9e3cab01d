#pragma once

#include <QString>

class RZCompletedResvana;

// Says that the stay is cancelled, missed or past. Empty for any other.
QString stayStatusText(const RZCompletedResvana &resvana);
