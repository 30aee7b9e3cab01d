#pragma once

#include "Core/DataModel/Search/RZGuestInfo.h"

// A named group of travellers. Stores the children's birthdays, because their ages depend on the check-out date.
class RZSavedGroupInfo : public Object
{
public:
    using Birthdays = std::vector<QDate>;

    const Fields &fields() const override;

    const QString &name() const { return name_; }
    int roomsCount() const { return roomsCount_; }
    int adultsCount() const { return adultsCount_; }
    // In the order in which the children were added.
    const Birthdays &birthdaysOfChildren() const { return birthdaysOfChildren_; }
    int childrenCount() const { return int(birthdaysOfChildren_.size()); }

    // Children who have come of age by then travel as adults.
    RZGuestInfo guestInfoForCheckoutDate(const QDate &checkout) const;

    // In completed years; 0 for a birthday after that day.
    static std::vector<int> agesFromBirthdays(const Birthdays &birthdays, const QDate &day);
    // 1 January of the year that yields the same age on that day.
    static Birthdays approximateBirthdaysFromAges(const std::vector<int> &ages, const QDate &day);

    friend bool operator==(const RZSavedGroupInfo &a, const RZSavedGroupInfo &b);

protected:
    QString name_;
    int roomsCount_ = 1, adultsCount_ = 2;
    Birthdays birthdaysOfChildren_;
};

size_t qHash(const RZSavedGroupInfo &group, size_t seed = 0);
