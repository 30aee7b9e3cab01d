#pragma once

#include <QString>

// Says how many rooms are left, more plainly where the law asks for it.
struct RZNumberOfRoomsFormatter
{
    static QString localizedStringForNumberOfRooms(int number);
    static QString localizedNoRoomsLeftString();
};
