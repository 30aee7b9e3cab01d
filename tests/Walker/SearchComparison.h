#pragma once

#include <QStringList>

class World;

// Compares what the screen says of a search with what the servers answer now to the current stay's search. Prices and
// the number of properties are left out if the servers' offers have changed since the search. Each fault is one line.
QStringList searchFaults(World &world, bool haveOffersChanged);
