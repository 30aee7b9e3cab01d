#pragma once

#include <QDate>
#include <QStringList>

class World;

// Compares what the screen says of a search with what the servers answer now to the current stay's search. Prices
// depend on the day on which they are asked for, so those of an earlier day are left out. Each fault is one line.
QStringList searchFaults(World &world, QDate dayOfResults);
