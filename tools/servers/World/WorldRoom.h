#pragma once

#include "servers/World/WorldProperty.h"

enum class WorldBed { Single, Double, LargeDouble, Bunk, Sofa };

// A room type, of which the property has `count`.
struct WorldRoom
{
    qint64 id = 0;
    const char *name = nullptr; // translation tag
    int persons = 2;
    int squareMetres = 18;
    double level = 1; // price relative to the property's standard double
    int count = 1;
    // Bed configurations, each a list of bed types and counts.
    std::vector<std::vector<std::pair<WorldBed, int>>> beds;

    static std::vector<WorldRoom> of(const WorldProperty &property);
};
