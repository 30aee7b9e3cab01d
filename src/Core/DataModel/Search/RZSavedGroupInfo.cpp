/*
 * Derives the guests of a search from a named group by working out the children's ages on the
 * check-out date. Ages and birthdays convert both ways, though a birthday made from an age is only
 * approximate. Equality and hash cover the same four stored values.
 */
#include "Core/DataModel/Search/RZSavedGroupInfo.h"

const Fields &RZSavedGroupInfo::fields() const
{
    static const Fields table = Object::fields().with({
        derived("name", &RZSavedGroupInfo::name),
        derived("roomsCount", &RZSavedGroupInfo::roomsCount),
        derived("adultsCount", &RZSavedGroupInfo::adultsCount),
        derived("birthdaysOfChildren", &RZSavedGroupInfo::birthdaysOfChildren),
        derived("childrenCount", &RZSavedGroupInfo::childrenCount, {"birthdaysOfChildren"}),
    });
    return table;
}

RZGuestInfo RZSavedGroupInfo::guestInfoForCheckoutDate(const QDate &checkout) const
{
    std::vector<int> ages = agesFromBirthdays(birthdaysOfChildren_, checkout);
    // Ages above 17 leave the list and are counted as adults: 2 adults with children of 18 and 9
    // become 3 adults and one child of 9.
    const auto newAdults = std::erase_if(ages, [](int age) { return age > RZGuestInfo::oldestChild; });
    return RZGuestInfo(adultsCount_ + int(newAdults), roomsCount_, std::move(ages));
}

std::vector<int> RZSavedGroupInfo::agesFromBirthdays(const Birthdays &birthdays, const QDate &day)
{
    std::vector<int> ages;
    for (const QDate &birthday : birthdays) {
        const int years = day.year() - birthday.year();
        // The difference in years is one too many until the birthday comes round: born on 10 June
        // 2015, a child is 9 - 1 = 8 on 1 June 2024. Qt moves 29 February to the 28th in other
        // years, so such a child grows older that day. max turns the negative age of a child not
        // yet born into 0.
        ages.push_back(std::max(birthday.addYears(years) > day ? years - 1 : years, 0));
    }
    return ages;
}

RZSavedGroupInfo::Birthdays RZSavedGroupInfo::approximateBirthdaysFromAges(const std::vector<int> &ages,
                                                                           const QDate &day)
{
    // 1 January is never later than the day within its year, so agesFromBirthdays subtracts
    // nothing: age 7 in 2024 gives 1 January 2017, and again 7 on that day.
    Birthdays birthdays;
    for (const int age : ages)
        birthdays.emplace_back(day.year() - age, 1, 1);
    return birthdays;
}

bool operator==(const RZSavedGroupInfo &a, const RZSavedGroupInfo &b)
{
    // Birthdays compare in the order of entry, so the same children added in another order make a
    // different group.
    return a.roomsCount_ == b.roomsCount_ && a.adultsCount_ == b.adultsCount_ && a.name_ == b.name_
        && a.birthdaysOfChildren_ == b.birthdaysOfChildren_;
}

size_t qHash(const RZSavedGroupInfo &group, size_t seed)
{
    // Hashes the birthdays in sequence, which agrees with the order-sensitive equality above.
    const RZSavedGroupInfo::Birthdays &birthdays = group.birthdaysOfChildren();
    return qHashMulti(seed, group.roomsCount(), group.adultsCount(), group.name(),
                      qHashRange(birthdays.begin(), birthdays.end()));
}
