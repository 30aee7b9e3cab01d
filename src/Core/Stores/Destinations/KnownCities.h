#pragma once

#include "Core/DataModel/Locations/City.h"

// Finds cities by how their names begin, without asking a server: for the moment until that has answered, and for when
// there is none. Main thread.
class KnownCities
{
public:
    static KnownCities &instance();

    // Reads the names in the background. Nothing is found before.
    void load();
    bool isLoaded() const { return !beginnings_.empty(); }

    // In any language; the busiest first.
    std::vector<std::shared_ptr<const City>> beginningWith(const QString &text, size_t most) const;

private:
    // A name from one of its words on, without case and accents.
    struct Beginning
    {
        QString text;
        qint64 city;
        int properties;
        bool isWhole;
    };

    static std::vector<Beginning> readBeginnings();

    std::vector<Beginning> beginnings_; // sorted by text
    bool isLoading_ = false;
};
