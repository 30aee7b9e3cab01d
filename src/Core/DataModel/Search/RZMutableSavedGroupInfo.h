/*
 * Adds setters to the read-only saved group by writing to its protected members through change().
 * The methods for single children build on setBirthdaysOfChildren, which replaces the whole list.
 */
#pragma once

#include "Core/DataModel/Search/RZSavedGroupInfo.h"

// An editable saved group.
class RZMutableSavedGroupInfo : public RZSavedGroupInfo
{
public:
    RZMutableSavedGroupInfo() = default;
    explicit RZMutableSavedGroupInfo(const RZSavedGroupInfo &group) : RZSavedGroupInfo(group) {}

    // The setters pass the names that the base's fields() lists, so the two must stay in step.
    void setName(const QString &name) { change("name", name_, name); }
    void setRoomsCount(int count) { change("roomsCount", roomsCount_, count); }
    void setAdultsCount(int count) { change("adultsCount", adultsCount_, count); }

    void setBirthdaysOfChildren(const Birthdays &birthdays)
    {
        change("birthdaysOfChildren", birthdaysOfChildren_, birthdays);
    }
    void addChildWithBirthday(const QDate &birthday);
    void removeLastChild();
    // Ignores an out-of-range index.
    void setBirthday(const QDate &birthday, size_t child);
};
