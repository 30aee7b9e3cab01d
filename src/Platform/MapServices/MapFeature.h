#pragma once

#include <QPolygonF>
#include <QString>

// Something that a map shows: an area, a line or a point.
struct MapFeature
{
    // In drawing order. The numbers are part of the tile format.
    enum Kind : quint8 {
        // Areas
        Field,
        Forest,
        Residential,
        TownCentre,
        Park,
        Pond,
        Sea, // the outlines of one tile combine by the odd-even rule
        Building,
        // Lines
        Footpath,
        SideStreet,
        Street,
        Railway,
        MainRoad,
        Avenue,
        // Points, the most important first
        District,
        RailwayStation,
        MetroStation,
        Garden,
        Museum,
        PlaceOfWorship,
        Theatre,
        Market,
        Hospital,
    };
    static constexpr int kindCount = Hospital + 1;

    Kind kind = Field;
    QPolygonF points; // in map points; never empty
    QString name = {};

    friend bool operator==(const MapFeature &, const MapFeature &) = default;
};
