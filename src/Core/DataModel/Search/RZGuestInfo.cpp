/*
 * Holds the guests of a search, and orders, hashes, saves and restores them. Edits to the children
 * work on a copy of the ages and end in setAgesOfChildren, so they reach change() like the other
 * setters. Saved or received data enters through fromSavedCounts, which limits the counts and ages
 * before constructing the object.
 */
#include "Core/DataModel/Search/RZGuestInfo.h"

#include "Core/Support/TypedValues.h"

#include <QJsonDocument>

#include <algorithm>

RZGuestInfo::RZGuestInfo(int adultsCount, int roomsCount, std::vector<int> agesOfChildren)
    : adultsCount_(std::max(adultsCount, 1)), roomsCount_(std::max(roomsCount, 1)),
      agesOfChildren_(std::move(agesOfChildren))
{
}

// Delegates to the value constructor, so the Object base starts afresh instead of being copied,
// and the minimum of one adult and one room applies to the copy too.
RZGuestInfo::RZGuestInfo(const RZGuestInfo &other)
    : RZGuestInfo(other.adultsCount_, other.roomsCount_, other.agesOfChildren_)
{
}

const Fields &RZGuestInfo::fields() const
{
    // Extends the base's table once, on the first call. A derived entry lists the fields that its
    // value is computed from, so the lists must follow the getters: isGroupSearch reads all three
    // stored fields.
    static const Fields table = Object::fields().with({
        field("adultsCount", &RZGuestInfo::adultsCount_),
        field("roomsCount", &RZGuestInfo::roomsCount_),
        field("agesOfChildren", &RZGuestInfo::agesOfChildren_),
        derived("childrenCount", &RZGuestInfo::childrenCount, {"agesOfChildren"}),
        derived("isGroupSearch", &RZGuestInfo::isGroupSearch, {"adultsCount", "roomsCount", "agesOfChildren"}),
    });
    return table;
}

int RZGuestInfo::childAgeAtIndex(size_t index) const
{
    return index < agesOfChildren_.size() ? agesOfChildren_[index] : 0;
}

bool RZGuestInfo::isGroupSearch() const
{
    // Two adults in one room are no group; a third adult, a second room or a single child makes
    // one.
    return roomsCount_ > 1 || adultsCount_ > 2 || !agesOfChildren_.empty();
}

void RZGuestInfo::addChild()
{
    std::vector<int> ages = agesOfChildren_;
    ages.push_back(0);
    setAgesOfChildren(ages);
}

void RZGuestInfo::removeChildAtIndex(size_t index)
{
    if (index >= agesOfChildren_.size())
        return;
    std::vector<int> ages = agesOfChildren_;
    ages.erase(ages.begin() + ptrdiff_t(index));
    setAgesOfChildren(ages);
}

void RZGuestInfo::removeLastChild()
{
    // Without children the subtraction wraps round to the largest size_t, which removeChildAtIndex
    // ignores as out of range.
    removeChildAtIndex(agesOfChildren_.size() - 1);
}

void RZGuestInfo::setChildAge(int age, size_t index)
{
    if (index >= agesOfChildren_.size())
        return;
    std::vector<int> ages = agesOfChildren_;
    ages[index] = age;
    setAgesOfChildren(ages);
}

std::strong_ordering RZGuestInfo::compare(const RZGuestInfo &other) const
{
    // Looks at the number of children only, so guests whose children are 3 and 7 years old
    // respectively are equal here but not for operator==.
    const auto counts = [](const RZGuestInfo &guests) {
        return std::tuple(guests.roomsCount_, guests.adultsCount_, guests.agesOfChildren_.size());
    };
    return counts(*this) <=> counts(other);
}

std::strong_ordering operator<=>(const RZGuestInfo &a, const RZGuestInfo &b)
{
    // Sorts copies, so entry order is kept in the objects but doesn't count. Ages compare
    // lexicographically: with equal rooms and adults, children of 2 and 9 come before a single
    // child of 5, unlike in compare().
    const auto inOrderOfAge = [](const RZGuestInfo &guests) {
        std::vector<int> ages = guests.agesOfChildren_;
        std::ranges::sort(ages);
        return std::tuple(guests.roomsCount_, guests.adultsCount_, std::move(ages));
    };
    return inOrderOfAge(a) <=> inOrderOfAge(b);
}

size_t qHash(const RZGuestInfo &guests, size_t seed)
{
    // Equal guests must have equal hashes. Hashing the ages in entry order would break this, as
    // operator== ignores that order; the count is the same for equal guests, and those who differ
    // only in ages merely collide.
    return qHashMulti(seed, guests.roomsCount(), guests.adultsCount(), guests.childrenCount());
}

QVariantMap RZGuestInfo::toDictionary() const
{
    return {{"roomsCount", roomsCount_},
            {"adultsCount", adultsCount_},
            {"agesOfChildren", FieldValue<std::vector<int>>::toVariant(agesOfChildren_)}};
}

std::optional<RZGuestInfo> RZGuestInfo::fromDictionary(const QVariantMap &saved)
{
    // Only the ages are required. Adults and rooms go on as they are, for fromSavedCounts to
    // replace or limit.
    const auto ages = objectForKey<QVariantList>(saved, "agesOfChildren");
    if (!ages)
        return std::nullopt;
    return fromSavedCounts(saved.value("adultsCount"), saved.value("roomsCount"), *ages);
}

RZGuestInfo RZGuestInfo::fromSavedCounts(const QVariant &adults, const QVariant &rooms, const QVariantList &ages)
{
    // Above any property's capacity, yet small enough to list each guest.
    constexpr int mostOfAKind = 999;
    // A count that yields no number becomes 0 and is then raised to the least allowed: one adult,
    // one room or age 0. Too large values are cut, so 5000 adults become 999 and an age of 40
    // becomes 17.
    const auto within = [](int least, const QVariant &count, int most) {
        return std::clamp(numberValue<int>(count).value_or(0), least, most);
    };
    std::vector<int> agesOfChildren;
    // first() must not be asked for more elements than there are, hence the min; it also drops
    // children beyond the limit.
    for (const QVariant &age : ages.first(std::min<qsizetype>(ages.size(), mostOfAKind)))
        agesOfChildren.push_back(within(0, age, oldestChild));
    return RZGuestInfo(within(1, adults, mostOfAKind), within(1, rooms, mostOfAKind), std::move(agesOfChildren));
}

QVariantList RZGuestInfo::arrayOfDictionariesFromModels(const std::vector<RZGuestInfo> &guests)
{
    QVariantList dictionaries;
    for (const RZGuestInfo &each : guests)
        dictionaries.append(each.toDictionary());
    return dictionaries;
}

std::optional<std::vector<RZGuestInfo>> RZGuestInfo::arrayOfModelsFromData(const QByteArray &json)
{
    const QJsonDocument document = QJsonDocument::fromJson(json);
    // Malformed JSON gives a null document, which isn't an array either. An empty array is valid
    // and gives an empty list.
    if (!document.isArray())
        return std::nullopt;
    std::vector<RZGuestInfo> guests;
    // An element that isn't an object converts to an empty map, which lacks the ages and is
    // therefore left out.
    for (const QVariant &element : document.toVariant().toList()) {
        if (const auto each = fromDictionary(element.toMap()))
            guests.push_back(*each);
    }
    return guests;
}
