/*
 * Hands each edit to the base's modify as a function on the contents.
 */
#pragma once

#include "ReactiveValues/RVCollection.h"

#include <QSet>

// Not used yet.
template <class T>
class RVSet : public RVCollection<QSet<T>>
{
public:
    using Contents = QSet<T>;

    explicit RVSet(Contents contents = {}, RVFilter filter = RVFilter::None)
        : RVCollection<Contents>(std::move(contents), filter)
    {
    }

    void insert(const T &element) const
    {
        // Nothing is checked first: inserting a present element leaves the set as it was but still
        // goes through modify.
        this->modify([&](Contents &contents) { contents.insert(element); });
    }
    void remove(const T &element) const
    {
        this->modify([&](Contents &contents) { contents.remove(element); });
    }
};
