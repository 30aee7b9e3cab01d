#pragma once

#include "Platform/Foundation/Fields.h"

#include <compare>

// The guests of a search: total adults, rooms, and child ages in entry order.
class RZGuestInfo : public Object
{
public:
    static constexpr int oldestChild = 17;

    // Starts with at least one adult and one room.
    explicit RZGuestInfo(int adultsCount = 2, int roomsCount = 1, std::vector<int> agesOfChildren = {});
    RZGuestInfo(const RZGuestInfo &other);
    RZGuestInfo &operator=(const RZGuestInfo &) = default;

    const Fields &fields() const override;

    int adultsCount() const { return adultsCount_; }
    int roomsCount() const { return roomsCount_; }
    const std::vector<int> &agesOfChildren() const { return agesOfChildren_; }
    int childrenCount() const { return int(agesOfChildren_.size()); }
    // 0 when there is no such child.
    int childAgeAtIndex(size_t index) const;
    bool isGroupSearch() const;

    void setAdultsCount(int count) { change("adultsCount", adultsCount_, count); }
    void setRoomsCount(int count) { change("roomsCount", roomsCount_, count); }
    void setAgesOfChildren(const std::vector<int> &ages) { change("agesOfChildren", agesOfChildren_, ages); }
    // The new child's age is 0.
    void addChild();
    void removeChildAtIndex(size_t index);
    void removeLastChild();
    void setChildAge(int age, size_t index);

    // By rooms, then adults, then the number of children.
    std::strong_ordering compare(const RZGuestInfo &other) const;
    // Compares child ages instead of their count, ignoring entry order.
    friend std::strong_ordering operator<=>(const RZGuestInfo &a, const RZGuestInfo &b);
    friend bool operator==(const RZGuestInfo &a, const RZGuestInfo &b) { return a <=> b == 0; }

    QVariantMap toDictionary() const;
    // Returns nullopt if the ages are missing.
    static std::optional<RZGuestInfo> fromDictionary(const QVariantMap &saved);
    // For untrusted counts from records and responses; clamps them.
    static RZGuestInfo fromSavedCounts(const QVariant &adults, const QVariant &rooms, const QVariantList &ages);

    static QVariantList arrayOfDictionariesFromModels(const std::vector<RZGuestInfo> &guests);
    // Parses JSON; nullopt if it isn't a list. Invalid elements are skipped.
    static std::optional<std::vector<RZGuestInfo>> arrayOfModelsFromData(const QByteArray &json);

private:
    int adultsCount_, roomsCount_;
    std::vector<int> agesOfChildren_;
};

size_t qHash(const RZGuestInfo &guests, size_t seed = 0);
