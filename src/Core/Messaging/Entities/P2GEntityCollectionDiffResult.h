#pragma once

#include <utility>
#include <vector>

// The difference between two versions of a list, for a batch update of a table. All positions are ascending.
struct P2GEntityCollectionDiffResult
{
    std::vector<int> deletedIndexes;                  // in the old list
    std::vector<int> insertedIndexes;                 // in the new list
    std::vector<int> updatedIndexes;                  // in the old list
    std::vector<int> updatedNewIndexes;               // the same entries in the new list
    std::vector<std::pair<int, int>> movedIndexPairs; // unchanged entries, from the old list to the new one

    bool isEmpty() const
    {
        return deletedIndexes.empty() && insertedIndexes.empty() && updatedIndexes.empty() && movedIndexPairs.empty();
    }
    friend bool operator==(const P2GEntityCollectionDiffResult &, const P2GEntityCollectionDiffResult &) = default;
};
