#pragma once

#include "Core/DataModel/Locations/City.h"

#include <span>

// Offline prefix search for cities, used until the server responds or when it is unreachable. Main thread only.
class KnownCities
{
public:
    static KnownCities &instance();

    // Loads the names in the background. Searches are empty until it finishes.
    void load();
    bool isLoaded() const { return !beginnings_.empty(); }

    // Matches any language; cities with the most properties first.
    std::vector<std::shared_ptr<const City>> beginningWith(const QString &text, size_t most) const;
    QSet<qint64> idsBeginningWith(const QString &text) const;

private:
    // A name's suffix from a word boundary, with case and accents folded.
    struct Beginning
    {
        QString text;
        qint64 city;
        int properties;
        bool isWhole;
    };

    static std::vector<Beginning> readBeginnings();
    std::span<const Beginning> beginningsWith(const QString &foldedText) const;

    std::vector<Beginning> beginnings_; // sorted by text
    bool isLoading_ = false;
};
