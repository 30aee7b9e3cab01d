/*
 * Gives other code the ids of an account's favourite cities.
 */
#pragma once

#include <QSet>

class World;

QSet<qint64> favouriteCities(qint64 account, World &world);
