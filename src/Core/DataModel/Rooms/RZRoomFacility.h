#pragma once

#include <QString>

// Something in a room that is worth a mention, with its glyph of the icon font.
struct RZRoomFacility
{
    QString localizedName;
    QString icon;

    friend bool operator==(const RZRoomFacility &, const RZRoomFacility &) = default;
};
