#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <vector>

// One change to a list. Deletions, reloads and move sources use index paths from before the update; insertions and move
// destinations use index paths from after it. Paths without a row refer to sections.
struct ListChange
{
    enum class Kind { Insert, Delete, Reload, Move };

    Kind kind;
    IndexPath before;
    IndexPath after;

    // An insertion, deletion or reload.
    static ListChange at(Kind kind, const IndexPath &path)
    {
        return kind == Kind::Insert ? ListChange{kind, {}, path} : ListChange{kind, path, {}};
    }
    bool isOfSection() const { return (kind == Kind::Insert ? after : before).row < 0; }
};

inline std::vector<IndexPath> pathsOfSections(const std::vector<int> &sections)
{
    std::vector<IndexPath> paths;
    for (const int section : sections)
        paths.push_back({section});
    return paths;
}
