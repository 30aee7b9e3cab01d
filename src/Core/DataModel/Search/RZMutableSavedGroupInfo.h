#pragma once

#include "Core/DataModel/Search/RZSavedGroupInfo.h"

// A saved group while it is put together or changed.
class RZMutableSavedGroupInfo : public RZSavedGroupInfo
{
public:
    RZMutableSavedGroupInfo() = default;
    explicit RZMutableSavedGroupInfo(const RZSavedGroupInfo &group) : RZSavedGroupInfo(group) {}

    void setName(const QString &name) { change("name", name_, name); }
    void setRoomsCount(int count) { change("roomsCount", roomsCount_, count); }
    void setAdultsCount(int count) { change("adultsCount", adultsCount_, count); }

    void setBirthdaysOfChildren(const Birthdays &birthdays)
    {
        change("birthdaysOfChildren", birthdaysOfChildren_, birthdays);
    }
    void addChildWithBirthday(const QDate &birthday);
    void removeLastChild();
    // A child that isn't there is left alone.
    void setBirthday(const QDate &birthday, size_t child);
};
