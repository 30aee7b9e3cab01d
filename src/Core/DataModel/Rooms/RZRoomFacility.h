#pragma once

#include <QString>

// A highlighted room facility and its icon font glyph.
struct RZRoomFacility
{
    QString localizedName;
    QString icon;

    friend bool operator==(const RZRoomFacility &, const RZRoomFacility &) = default;
};
