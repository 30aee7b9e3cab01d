#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <vector>

// One change to a list, told by whoever owns its data: removals, reloads and the starts of moves by places in the list
// as it was, insertions and the ends of moves by places in the list as it is now. Paths without a row mean sections.
struct ListChange
{
    enum class Kind { Insert, Delete, Reload, Move };

    Kind kind;
    IndexPath before;
    IndexPath after;

    bool isOfSection() const { return (kind == Kind::Insert ? after : before).row < 0; }
};

inline std::vector<IndexPath> pathsOfSections(const std::vector<int> &sections)
{
    std::vector<IndexPath> paths;
    for (const int section : sections)
        paths.push_back({section});
    return paths;
}
