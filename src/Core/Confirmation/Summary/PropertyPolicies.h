#pragma once

#include <QMap>
#include <QString>

class RZCompletedResvana;

// The texts by title, from the first room's record or, right after reserving, from the first offer. None is empty.
QMap<QString, QString> propertyPolicies(const RZCompletedResvana &resvana);
