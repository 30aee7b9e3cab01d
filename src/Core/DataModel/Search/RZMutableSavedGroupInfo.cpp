/*
 * Edits the children's birthdays of a saved group. Each method changes a copy of the list and
 * passes it to setBirthdaysOfChildren, because writing to the member directly would bypass
 * change().
 */
#include "Core/DataModel/Search/RZMutableSavedGroupInfo.h"

void RZMutableSavedGroupInfo::addChildWithBirthday(const QDate &birthday)
{
    Birthdays birthdays = birthdaysOfChildren_;
    birthdays.push_back(birthday);
    setBirthdaysOfChildren(birthdays);
}

void RZMutableSavedGroupInfo::removeLastChild()
{
    // pop_back on an empty vector is undefined, so a group without children is left alone.
    if (birthdaysOfChildren_.empty())
        return;
    Birthdays birthdays = birthdaysOfChildren_;
    birthdays.pop_back();
    setBirthdaysOfChildren(birthdays);
}

void RZMutableSavedGroupInfo::setBirthday(const QDate &birthday, size_t child)
{
    if (child >= birthdaysOfChildren_.size())
        return;
    Birthdays birthdays = birthdaysOfChildren_;
    birthdays[child] = birthday;
    setBirthdaysOfChildren(birthdays);
}
