#pragma once

#include "servers/World/WorldProperty.h"

enum class WorldBed { Single, Double, LargeDouble, Bunk, Sofa };

// A kind of room in a property, of which it has `count`.
struct WorldRoom
{
    qint64 id = 0;
    const char *name = nullptr; // its text's tag
    int persons = 2;
    int squareMetres = 18;
    double level = 1; // price against the property's usual double
    int count = 1;
    // Ways to make the beds, each as kinds with how many.
    std::vector<std::vector<std::pair<WorldBed, int>>> beds;

    static std::vector<WorldRoom> of(const WorldProperty &property);
};
