/*
 * Derives the room types of a property from its kind, stars and seed. A fixed table for the kind
 * lists candidate models; WorldRoom::of() walks it in order, skips models by stars and by chance,
 * and varies the size, level and count of the rest. One generator supplies the draws in sequence,
 * so adding, removing or reordering models or draws changes the rooms that come after.
 */
#include "servers/World/WorldRoom.h"

#include "servers/World/WorldRandom.h"

namespace {

using Beds = std::vector<std::vector<std::pair<WorldBed, int>>>;

struct Model
{
    const char *name;
    int persons;
    int squareMetres;
    // Scales the price and also divides the room count, so dearer types get fewer rooms.
    double level;
    double share; // fraction of properties of this kind that have it
    double fewestStars;
    Beds beds;
};

// Either one double bed or two single ones: the outer list holds alternatives, each inner list the
// beds that stand together.
const Beds doubleOrTwin{{{WorldBed::Double, 1}}, {{WorldBed::Single, 2}}};

const std::vector<Model> &modelsOf(PropertyKind kind)
{
    static const std::vector<Model> hotel{
        {"single", 1, 13, 0.78, 0.55, 1, {{{WorldBed::Single, 1}}}},
        {"double", 2, 18, 1, 1, 1, doubleOrTwin},
        {"superior", 2, 23, 1.18, 0.75, 3, {{{WorldBed::LargeDouble, 1}}, {{WorldBed::Single, 2}}}},
        {"triple", 3, 25, 1.32, 0.4, 1, {{{WorldBed::Double, 1}, {WorldBed::Single, 1}}}},
        {"family", 4, 31, 1.55, 0.45, 2, {{{WorldBed::Double, 1}, {WorldBed::Single, 2}}}},
        {"deluxe", 2, 29, 1.42, 0.7, 4, {{{WorldBed::LargeDouble, 1}}}},
        {"suite", 3, 46, 2.3, 0.8, 4, {{{WorldBed::LargeDouble, 1}, {WorldBed::Sofa, 1}}}},
    };
    static const std::vector<Model> apartment{
        {"studio", 2, 28, 0.95, 0.8, 1, {{{WorldBed::Double, 1}}}},
        {"one_bedroom", 4, 44, 1.25, 0.9, 1, {{{WorldBed::Double, 1}, {WorldBed::Sofa, 1}}}},
        {"two_bedrooms", 6, 68, 1.8, 0.5, 1, {{{WorldBed::Double, 2}, {WorldBed::Sofa, 1}}}},
    };
    static const std::vector<Model> hostel{
        {"dormitory", 1, 6, 0.42, 1, 1, {{{WorldBed::Bunk, 1}}}},
        {"double", 2, 12, 1, 0.8, 1, doubleOrTwin},
        {"family", 4, 19, 1.5, 0.5, 1, {{{WorldBed::Bunk, 2}}}},
    };
    static const std::vector<Model> home{
        {"whole_home", 4, 82, 1, 0.6, 1, {{{WorldBed::Double, 1}, {WorldBed::Single, 2}}}},
        {"large_home", 8, 140, 1.6, 0.5, 1, {{{WorldBed::Double, 3}, {WorldBed::Single, 2}}}},
    };
    static const std::vector<Model> resort{
        {"double", 2, 27, 1, 1, 1, doubleOrTwin},
        {"sea_view", 3, 31, 1.25, 0.9, 1, {{{WorldBed::LargeDouble, 1}, {WorldBed::Sofa, 1}}}},
        {"family", 5, 42, 1.6, 0.8, 1, {{{WorldBed::Double, 1}, {WorldBed::Bunk, 1}, {WorldBed::Sofa, 1}}}},
        {"suite", 4, 58, 2.2, 0.7, 4, {{{WorldBed::LargeDouble, 1}, {WorldBed::Sofa, 1}}}},
    };
    static const std::vector<Model> small{
        {"single", 1, 12, 0.75, 0.35, 1, {{{WorldBed::Single, 1}}}},
        {"double", 2, 17, 1, 1, 1, doubleOrTwin},
        {"superior", 2, 22, 1.2, 0.5, 3, {{{WorldBed::Double, 1}}}},
        {"family", 4, 29, 1.5, 0.4, 1, {{{WorldBed::Double, 1}, {WorldBed::Single, 2}}}},
    };
    switch (kind) {
    case PropertyKind::Hotel: return hotel;
    case PropertyKind::Apartment: return apartment;
    case PropertyKind::Hostel: return hostel;
    case PropertyKind::Home: return home;
    case PropertyKind::Resort: return resort;
    default: return small;
    }
}

// Rooms of a type at level 1, before the random spread. A hotel with 3 stars gives 6 + 12 = 18.
int typicalCount(const WorldProperty &property)
{
    switch (property.kind) {
    case PropertyKind::Hotel: return 6 + int(property.stars * 4);
    case PropertyKind::Resort: return 30;
    case PropertyKind::Hostel: return 12;
    case PropertyKind::Home: return 1;
    default: return 3;
    }
}

} // namespace

std::vector<WorldRoom> WorldRoom::of(const WorldProperty &property)
{
    constexpr int mostRooms = 16;
    WorldRandom rng(WorldRandom::seed(property.seed, 3));
    std::vector<WorldRoom> rooms;
    const auto &models = modelsOf(property.kind);
    for (size_t index = 0; index < models.size(); ++index) {
        const Model &model = models[index];
        // Guarantees at least one room type: if all earlier models were skipped, the last is taken
        // whatever its stars and share.
        const bool isLastChance = rooms.empty() && index + 1 == models.size();
        if (!isLastChance && (property.stars < model.fewestStars || !rng.chance(model.share)))
            continue;
        // The star factor is 1 at 3 stars and 1.1 at 5.
        const double size = rng.between(0.88, 1.25) * (0.85 + property.stars * 0.05);
        // With 18 typical rooms, a suite of level 2.3 gets 3 to 10. Small results can truncate to
        // 0, as 3 * 0.5 / 1.8 does, hence the minimum of 1.
        const int count = property.kind == PropertyKind::Home
            ? 1
            : std::max(1, int(typicalCount(property) * rng.between(0.5, 1.4) / model.level));
        // The id uses the index in the table, not in the result: model 2 of property 5 gets 82
        // even if model 1 was skipped. A table with more than 16 models would make ids of
        // neighbouring properties collide.
        rooms.push_back({property.id * mostRooms + qint64(index), model.name, model.persons,
                         int(model.squareMetres * size), model.level * rng.between(0.96, 1.05), count, model.beds});
        if (property.kind == PropertyKind::Home)
            break;
    }
    return rooms;
}
