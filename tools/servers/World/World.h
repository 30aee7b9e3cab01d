#pragma once

#include "servers/World/WorldCity.h"

#include <QMap>
#include <QVariant>

#include <map>
#include <memory>
#include <typeindex>

// The generated data behind all methods. Deterministic for a given seed.
class World
{
public:
    explicit World(quint64 seed) : seed_(seed) {}

    const WorldAtlas &atlas() const { return atlas_; }
    // Generated lazily.
    const WorldCity &city(const AtlasPlace &place);
    const WorldProperty *property(qint64 id);
    // The nearest first.
    std::vector<const WorldProperty *> around(double latitude, double longitude, double kilometres);
    std::vector<const WorldProperty *> inside(double south, double north, double west, double east);
    // Searches by name, only in cities that have been generated.
    std::vector<const WorldProperty *> named(const QString &text, int limit) const;

    // Variant overrides by experiment.
    QMap<QString, int> experiments;

    // A feature's mutable data, such as accounts or reservations. The feature declares the struct in its own folder; it
    // is default-constructed on first use.
    template <class State>
    State &state()
    {
        std::shared_ptr<void> &state = states_[typeid(State)];
        if (!state)
            state = std::make_shared<State>();
        return *static_cast<State *>(state.get());
    }
    void resetState() { states_.clear(); }

private:
    quint64 seed_;
    WorldAtlas atlas_;
    std::map<std::type_index, std::shared_ptr<void>> states_;
    std::map<const AtlasPlace *, std::unique_ptr<WorldCity>> cities_; // the largest first, as in the atlas
};
