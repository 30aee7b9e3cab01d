#pragma once

#include <QString>

// Formats the number of rooms left, in neutral wording where the law requires it.
struct RZNumberOfRoomsFormatter
{
    static QString localizedStringForNumberOfRooms(int number);
    static QString localizedNoRoomsLeftString();
};
