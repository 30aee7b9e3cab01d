#pragma once

#include "Platform/Scrolling/ListChange.h"

#include <QString>

#include <vector>

// Where everything in a list has gone by a set of changes. Something reloaded has gone, and something new has come in
// its place.
class ListMapping
{
public:
    // From the numbers of rows in each section before and after.
    ListMapping(const std::vector<int> &before, const std::vector<int> &after, const std::vector<ListChange> &changes);

    // Why the changes don't lead from one state to the other. The paths then mean nothing.
    const QString &fault() const { return fault_; }

    // For sections too. No path when it is new, or has gone, or never was.
    IndexPath before(const IndexPath &now) const { return now_.has(now) ? now_.other(now) : IndexPath(); }
    IndexPath after(const IndexPath &before) const { return before_.has(before) ? before_.other(before) : IndexPath(); }

private:
    // The list in one of its two states: for each section, and for each row in it, its path in the other one.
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
    QString fault_;
};
