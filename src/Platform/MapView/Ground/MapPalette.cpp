/*
 * Builds the colour tables for the map's looks and hands out the one that belongs to a map type.
 * The looks form a chain: the aerial table starts as a copy of the standard one, and the hybrid
 * table as a copy of the aerial one. A colour changed early in the chain therefore carries on into
 * the later tables unless they set it themselves. The tables are built together on first use and
 * shared by reference from then on.
 */
#include "Platform/MapView/Ground/MapPalette.h"

static MapPalette standardPalette()
{
    MapPalette palette{.isPhotographic = false,
                       .land = 0xf2f3e6,
                       .beach = 0xfaf3da,
                       .border = 0xb3a8b9,
                       .cityName = 0x333d48,
                       .streetName = 0x5d646c,
                       .halo = QColor(255, 255, 255, 225),
                       .features = {}};
    auto &colors = palette.features;
    // Equal to the land colour, which makes MapTilePainter skip the fields in this palette. Giving
    // them another colour would turn their painting on.
    colors[MapFeature::Field] = {palette.land};
    colors[MapFeature::Forest] = {0xd9e9c9};
    colors[MapFeature::Residential] = {0xebe8e1};
    colors[MapFeature::TownCentre] = {0xf4eadb};
    colors[MapFeature::Park] = {0xc9e5b4};
    colors[MapFeature::Pond] = {0xaad3ea};
    colors[MapFeature::Sea] = {0xaad3ea, 0x8fbfdb};
    colors[MapFeature::Building] = {0xe0dad0, 0xd2cbbf};
    colors[MapFeature::Footpath] = {0xf6f7ea};
    colors[MapFeature::SideStreet] = {0xffffff, 0xdad5cb};
    colors[MapFeature::Street] = {0xffffff, 0xd5d0c5};
    colors[MapFeature::Railway] = {0xffffff, 0xa6a9b0};
    colors[MapFeature::MainRoad] = {0xffffff, 0xcbc5b8};
    colors[MapFeature::Avenue] = {0xfde7a4, 0xe5c476};
    colors[MapFeature::District] = {0x6d7784, 0x6d7784};
    colors[MapFeature::RailwayStation] = {0x3672c4, 0x2b5fa8};
    colors[MapFeature::MetroStation] = {0x3672c4, 0x2b5fa8};
    colors[MapFeature::Garden] = {0x58a44c, 0x3b7a33};
    colors[MapFeature::Museum] = {0xb868a8, 0x92477f};
    colors[MapFeature::PlaceOfWorship] = {0x94836f, 0x74644f};
    colors[MapFeature::Theatre] = {0xb868a8, 0x92477f};
    colors[MapFeature::Market] = {0xe5973a, 0xa96512};
    colors[MapFeature::Hospital] = {0xe06666, 0xb84545};
    return palette;
}

static MapPalette aerialPalette()
{
    MapPalette palette = standardPalette();
    palette.isPhotographic = true;
    palette.land = 0x66714a;
    palette.beach = 0xbdb08e;
    palette.border = 0xe8e0c0;
    palette.cityName = palette.streetName = Qt::white;
    palette.halo = QColor(20, 24, 20, 200);
    auto &colors = palette.features;
    // Each assignment replaces both colours, so an edge that is left out becomes transparent
    // instead of keeping the standard one. Buildings and footpaths lose their standard edge or
    // stay without one this way.
    colors[MapFeature::Field] = {0x78794c};
    colors[MapFeature::Forest] = {0x34502f};
    colors[MapFeature::Residential] = {0x7d7a66};
    colors[MapFeature::TownCentre] = {0x8c7c6c};
    colors[MapFeature::Park] = {0x45633a};
    colors[MapFeature::Pond] = {0x2c5058};
    colors[MapFeature::Sea] = {0x1b3d55, 0x4c7c80};
    colors[MapFeature::Building] = {0xa8846c};
    colors[MapFeature::Footpath] = {0xa39b7c};
    colors[MapFeature::SideStreet] = colors[MapFeature::Street] = {0x5a5c5e, 0x8b8880};
    colors[MapFeature::Railway] = {0x6f665c, 0x4d4842};
    colors[MapFeature::MainRoad] = colors[MapFeature::Avenue] = {0x737577, 0x9b988f};
    // The kinds from District to the end of the enum keep their standard fill, and only their edge
    // turns white, to be readable on the dark ground.
    for (int kind = MapFeature::District; kind < MapFeature::kindCount; ++kind)
        colors[kind].edge = Qt::white;
    return palette;
}

static MapPalette hybridPalette()
{
    MapPalette palette = aerialPalette();
    // The aerial table paints these two kinds alike, so they are told apart again here.
    palette.features[MapFeature::MainRoad] = {0xb4b3ac, 0x7d7c76};
    palette.features[MapFeature::Avenue] = {0xd2bb78, 0x8a7a4c};
    return palette;
}

const MapPalette &MapPalette::of(MKMapType type)
{
    // Local statics are initialised once even if several threads arrive together, and the returned
    // reference stays valid until the program exits. A type that is neither Standard nor Satellite
    // gets the hybrid table.
    static const MapPalette standard = standardPalette(), aerial = aerialPalette(), hybrid = hybridPalette();
    return type == MKMapType::Standard ? standard : type == MKMapType::Satellite ? aerial : hybrid;
}
