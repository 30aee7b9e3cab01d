#pragma once

#include "servers/World/StoredTable.h"
#include "servers/World/WorldCity.h"

#include "Platform/Storage/SqliteDatabase.h"

#include <QMap>
#include <QVariant>

#include <functional>
#include <map>
#include <memory>
#include <typeindex>

class StreetNetwork;
class WorldFiles;
class WorldGuide;
struct WorldPhoto;

// The data behind all methods. Places and properties are generated from the seed; what users change is stored.
class World
{
public:
    explicit World(quint64 seed);
    ~World();

    // Stores the tables in a file instead of in memory. Call it before using any.
    Error openDatabase(const QString &path);

    const WorldAtlas &atlas() const { return *atlas_; }
    StreetNetwork &streets() { return *streets_; }
    // Generated lazily.
    const WorldCity &city(const AtlasPlace &place);
    const WorldProperty *property(qint64 id);
    // Null if the city has none.
    const WorldGuide *guide(qint64 cityId);
    std::optional<WorldPhoto> guidePhoto(qint64 id);
    WorldFiles &files();
    // The nearest first.
    std::vector<const WorldProperty *> around(double latitude, double longitude, double kilometres);
    std::vector<const WorldProperty *> inside(double south, double north, double west, double east);
    // Those in the largest cities first.
    std::vector<const WorldProperty *> named(const QString &typed, int limit);

    // Sends a push to a device; set by the push service.
    std::function<void(const QString &deviceToken, const QVariantMap &payload)> deliverPush = [](auto &, auto &) {};

    // Variant overrides by experiment.
    QMap<QString, int> experiments;

    // A feature's persistent data. The table is created on first use, and `seed` then adds its demonstration records.
    using Seed = void(StoredTable &table, World &world);
    StoredTable table(const char *name, Seed *seed = nullptr);

    // A feature's data that needn't survive a restart. The feature declares the struct in its own folder; it is
    // default-constructed on first use.
    template <class State>
    State &state()
    {
        std::shared_ptr<void> &state = states_[typeid(State)];
        if (!state)
            state = std::make_shared<State>();
        return *static_cast<State *>(state.get());
    }
    // Starts again with an empty database in memory.
    void resetState();

private:
    std::unique_ptr<WorldCity> makeCity(const AtlasPlace &place, StreetNetwork *streets) const;

    quint64 seed_;
    std::shared_ptr<const WorldAtlas> atlas_ = std::make_shared<WorldAtlas>();
    std::unique_ptr<StreetNetwork> streets_;
    std::map<qint64, std::unique_ptr<WorldGuide>> guides_;
    std::unique_ptr<WorldFiles> files_;
    SqliteDatabase database_;
    std::map<std::type_index, std::shared_ptr<void>> states_;
    std::map<const AtlasPlace *, std::unique_ptr<WorldCity>> cities_; // the largest first, as in the atlas
};
