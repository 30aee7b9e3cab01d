#pragma once

#include "Platform/Scrolling/ListChange.h"

#include <QString>

#include <map>
#include <vector>

// Maps index paths across a batch of changes. A reload counts as a deletion plus an insertion.
class ListMapping
{
public:
    // Takes the row counts per section before and after the changes.
    ListMapping(const std::vector<int> &before, const std::vector<int> &after, const std::vector<ListChange> &changes);

    // Describes why the changes don't match the counts. If it is set, the mapping is invalid.
    const QString &fault() const { return fault_; }

    // Also works for sections. Returns an empty path for inserted, deleted or nonexistent entries.
    IndexPath before(const IndexPath &now) const { return now_.has(now) ? now_.other(now) : IndexPath(); }
    IndexPath after(const IndexPath &before) const { return before_.has(before) ? before_.other(before) : IndexPath(); }
    // Like before(), but also finds what was reloaded.
    IndexPath placeBefore(const IndexPath &now) const;

private:
    // The list before or after the changes: maps each section and row to its path in the other state.
    class State
    {
    public:
        explicit State(const std::vector<int> &rows);

        int sections() const { return int(starts_.size()) - 1; }
        int rows(int section) const { return int(starts_[size_t(section) + 1] - starts_[size_t(section)]) - 1; }
        bool has(const IndexPath &path) const;
        IndexPath &other(const IndexPath &path) { return others_[index(path)]; }
        const IndexPath &other(const IndexPath &path) const { return others_[index(path)]; }

    private:
        size_t index(const IndexPath &path) const { return starts_[size_t(path.section)] + size_t(path.row + 1); }

        std::vector<size_t> starts_;
        std::vector<IndexPath> others_;
    };

    void apply(const ListChange &change);
    void reload(const IndexPath &before);
    void claim(State &state, const IndexPath &path, const IndexPath &other);
    template <class Path>
    bool pairRest(int numberBefore, Path before, int numberNow, Path now);
    void pairRows(int sectionBefore, int sectionNow);
    void setFault(const QString &fault);

    State before_, now_;
    std::map<IndexPath, IndexPath> reloaded_; // from the path after the changes to the one before
    QString fault_;
};
