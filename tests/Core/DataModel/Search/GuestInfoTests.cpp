/*
 * Checks how guest counts and children's ages are limited, edited, ordered, saved and described.
 * Constructors and saved records bring values into range, while a setter may leave adults at zero
 * until the object is copied. Edits are followed through an observer of "childrenCount", whose
 * calls are counted to show which edits notify and which are ignored.
 */
#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

TEST(GuestInfoTests, StartsWithAtLeastOneAdultAndRoom)
{
    EXPECT_EQ(RZGuestInfo(), RZGuestInfo(2, 1));
    EXPECT_EQ(RZGuestInfo(0, 0), RZGuestInfo(1, 1));
    RZGuestInfo guests;
    // The setter keeps the zero; the copy raises it to 1.
    guests.setAdultsCount(0);
    EXPECT_EQ(guests.adultsCount(), 0);
    EXPECT_EQ(RZGuestInfo(guests).adultsCount(), 1);
}

TEST(GuestInfoTests, AddsAndRemovesChildrenByIndex)
{
    RZGuestInfo guests(2, 1, {5, 7});
    int changes = 0;
    const Subscription changed = guests.observe("childrenCount", [&] { ++changes; });
    // The ages go from {5, 7} to {5, 7, 0}, {9, 7, 0} and {9, 0}. Changing an age notifies
    // observers of the count too, hence three changes.
    guests.addChild();
    guests.setChildAge(9, 0);
    guests.removeChildAtIndex(1);
    EXPECT_EQ(guests.agesOfChildren(), (std::vector{9, 0}));
    EXPECT_EQ(changes, 3);

    // With two children left, index 2 is out of range: both edits are ignored without notifying,
    // and reading that age gives 0.
    guests.removeChildAtIndex(2);
    guests.setChildAge(4, 2);
    EXPECT_EQ(guests.childAgeAtIndex(2), 0);
    EXPECT_EQ(guests.childrenCount(), 2);
    // The third removal finds no child and stays silent, so changes rises from 3 to 5 only.
    for (int i = 0; i < 3; ++i)
        guests.removeLastChild();
    EXPECT_EQ(guests.childrenCount(), 0);
    EXPECT_EQ(changes, 5);
}

TEST(GuestInfoTests, OrderIsByRoomsThenAdultsThenChildren)
{
    // Ages decide between equal rooms and adults, so two children {3, 4} come before one child
    // {10}.
    const RZGuestInfo inOrder[] = {RZGuestInfo(9, 1), RZGuestInfo(1, 2), RZGuestInfo(2, 2, {3}),
                                   RZGuestInfo(2, 2, {3, 4}), RZGuestInfo(2, 2, {10})};
    for (size_t i = 1; i < std::size(inOrder); ++i)
        EXPECT_LT(inOrder[i - 1], inOrder[i]) << i;
    // Unlike the < operator, compare() doesn't tell one child of 3 from one child of 10.
    EXPECT_EQ(inOrder[2].compare(inOrder[4]), std::strong_ordering::equal);

    EXPECT_EQ(RZGuestInfo(2, 1, {5, 7}), RZGuestInfo(2, 1, {7, 5}));
    // Equal values need equal hashes to work as QHash keys, so the hash must ignore the order of
    // ages as well.
    EXPECT_EQ(qHash(RZGuestInfo(2, 1, {5, 7})), qHash(RZGuestInfo(2, 1, {7, 5})));
    EXPECT_NE(RZGuestInfo(2, 1, {5, 7}), RZGuestInfo(2, 1, {5, 7, 0}));
}

TEST(GuestInfoTests, ClampsSavedCounts)
{
    const RZGuestInfo family(3, 2, {5, 0});
    EXPECT_EQ(RZGuestInfo::fromDictionary(family.toDictionary()), family);
    // A record without agesOfChildren is rejected as a whole, unlike one whose values are merely
    // out of range.
    EXPECT_FALSE(RZGuestInfo::fromDictionary({{"adultsCount", 2}, {"roomsCount", 1}}));

    // Adults rise from -3 to 1, rooms drop from 1e18 to 999, ages are held between 0 and 17, and
    // the text "6" is read as a number.
    const auto odd = RZGuestInfo::fromDictionary(
        {{"adultsCount", -3}, {"roomsCount", 1e18}, {"agesOfChildren", QVariantList{-1, 40, "6"}}});
    ASSERT_TRUE(odd);
    EXPECT_EQ(odd->adultsCount(), 1);
    EXPECT_EQ(odd->roomsCount(), 999);
    EXPECT_EQ(odd->agesOfChildren(), (std::vector{0, 17, 6}));
}

TEST(GuestInfoTests, SkipsInvalidListEntries)
{
    // The number 7 and the object without roomsCount are dropped, but the rest of the list is
    // kept. Input that isn't a JSON array gives no list at all.
    const auto read = RZGuestInfo::arrayOfModelsFromData(
        R"([{"adultsCount": 2, "roomsCount": 1, "agesOfChildren": []}, 7, {"adultsCount": 2}])");
    EXPECT_EQ(read, std::vector{RZGuestInfo(2, 1)});
    EXPECT_FALSE(RZGuestInfo::arrayOfModelsFromData("{}"));
    EXPECT_FALSE(RZGuestInfo::arrayOfModelsFromData("<html>"));
}

TEST(GuestInfoTests, DescribesOnlyGroupsInFull)
{
    // One room with two adults leaves out the room count; a third adult brings it in.
    EXPECT_EQ(localizedDescriptionString(RZGuestInfo(2)), "2 adults");
    EXPECT_EQ(localizedDescriptionString(RZGuestInfo(3)), "1 room, 3 adults");
    EXPECT_EQ(localizedDescriptionString(RZGuestInfo(4, 2, {5})), "2 rooms, 4 adults, 1 child");

    // The language is switched last because the texts above are English. In Arabic, the separator
    // is an Arabic comma between a right-to-left isolate and its closing mark, which keeps its
    // direction apart from the surrounding text.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ar"));
    EXPECT_TRUE(localizedDescriptionString(RZGuestInfo(4, 2)).contains(u"\u2067\u060c \u2069"));
}
