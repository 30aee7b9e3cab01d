/*
 * Checks groups of travellers that store children by birthday, from age calculation to the fields
 * exchanged with the profile. A birthday becomes an age only for a given check-out date, so the
 * same group can yield different guests for different stays. Groups are read leniently from a
 * profile, and edits are sent back as the difference between the stored group and its changed
 * copy.
 */
#include "Core/DataModel/Search/RZMutableSavedGroupInfo.h"
#include "Core/DataModel/Search/SavedGroupsInProfile.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

// Rooms and adults keep their defaults of 1 and 2, which the expected counts and fields below rely
// on.
static RZMutableSavedGroupInfo family(const RZSavedGroupInfo::Birthdays &birthdays)
{
    RZMutableSavedGroupInfo group;
    group.setName("Family");
    group.setBirthdaysOfChildren(birthdays);
    return group;
}

TEST(SavedGroupTests, ComputesChildAgeAtCheckOut)
{
    // The child turns 6 on the day of check-out itself, not the day after. Someone born on 29
    // February gets a year older on 28 February in common years, and a birthday after check-out
    // gives 0 instead of a negative age.
    const struct
    {
        QDate birthday, checkout;
        int age;
    } cases[] = {
        {{2012, 5, 10}, {2018, 5, 9}, 5},  {{2012, 5, 10}, {2018, 5, 10}, 6}, {{2012, 2, 29}, {2017, 2, 27}, 4},
        {{2012, 2, 29}, {2017, 2, 28}, 5}, {{2027, 3, 1}, {2026, 12, 30}, 0},
    };
    for (const auto &[birthday, checkout, age] : cases)
        EXPECT_EQ(RZSavedGroupInfo::agesFromBirthdays({birthday}, checkout), std::vector{age});
}

TEST(SavedGroupTests, AgeRoundTripsThroughBirthday)
{
    // The birthdays are approximate, but must give the same ages back on the day they were made
    // for. The days include a leap day and both ends of a year, where date arithmetic slips most
    // easily; 0 and 17 are the limits of a child's age.
    const std::vector<int> ages{0, 17, 4};
    for (const QDate day : {QDate(2026, 1, 1), QDate(2028, 2, 29), QDate(2026, 12, 31)}) {
        const auto birthdays = RZSavedGroupInfo::approximateBirthdaysFromAges(ages, day);
        EXPECT_EQ(RZSavedGroupInfo::agesFromBirthdays(birthdays, day), ages);
    }
}

TEST(SavedGroupTests, CountsGrownChildrenAsAdults)
{
    // The second child is 17 on 29 December 2026 and turns 18 the next day. From then on the child
    // leaves the ages and is added to the two adults, while the other children keep their order.
    const RZSavedGroupInfo group = family({{2015, 1, 1}, {2008, 12, 30}, {2020, 6, 1}});
    EXPECT_EQ(group.guestInfoForCheckoutDate({2026, 12, 29}).agesOfChildren(), (std::vector{11, 17, 6}));
    const RZGuestInfo later = group.guestInfoForCheckoutDate({2026, 12, 30});
    EXPECT_EQ(later.adultsCount(), 3);
    EXPECT_EQ(later.agesOfChildren(), (std::vector{11, 6}));
}

TEST(SavedGroupTests, NotifiesWhenChildrenChange)
{
    RZMutableSavedGroupInfo group;
    std::vector<int> counts;
    const Subscription changes = group.observe("childrenCount", [&] { counts.push_back(group.childrenCount()); });
    // Removing from an empty group doesn't notify. The two additions report 1 and 2, the new
    // birthday at index 0 reports 2 again, index 2 is out of range and ignored, and the last
    // removal reports 1.
    group.removeLastChild();
    group.addChildWithBirthday({2020, 1, 1});
    group.addChildWithBirthday({2021, 1, 1});
    group.setBirthday({2019, 1, 1}, 0);
    group.setBirthday({2019, 1, 1}, 2);
    group.removeLastChild();
    EXPECT_EQ(counts, (std::vector{1, 2, 2, 1}));
    EXPECT_EQ(group.birthdaysOfChildren(), RZSavedGroupInfo::Birthdays{QDate(2019, 1, 1)});
}

TEST(SavedGroupTests, EqualityComparesAllFields)
{
    const RZMutableSavedGroupInfo group = family({{2020, 1, 1}});
    // A plain copy and the mutable group must be equal and share a hash, although their types
    // differ.
    EXPECT_EQ(RZSavedGroupInfo(group), group);
    EXPECT_EQ(qHash(RZSavedGroupInfo(group)), qHash(group));
    RZMutableSavedGroupInfo other(group);
    other.setName("Friends");
    EXPECT_FALSE(other == group);
}

TEST(SavedGroupTests, ToleratesMalformedProfile)
{
    // Only unusable parts are dropped: a word, a number and a month 13 among the birthdays, and a
    // text in place of a group. The second party ID doesn't fit in 32 bits.
    const QVariantMap profile{
        {"traveller_party",
         QVariantList{
             QVariantMap{{"party_id", 7},
                         {"name", "Family"},
                         {"rooms", 2},
                         {"adults", 3},
                         {"children_birthdays", QVariantList{"2010-04-03", "soon", 5, "2014-11-20", "2014-13-01"}}},
             QVariantMap{{"party_id", 5000000000LL}, {"adults", -4}},
             "no group",
         }}};
    const std::vector<SavedGroup> groups = savedGroupsFromProfile(profile);
    // Stops the test on a wrong size, since the lines below index both groups.
    ASSERT_EQ(groups.size(), 2u);
    RZMutableSavedGroupInfo expected = family({{2010, 4, 3}, {2014, 11, 20}});
    expected.setRoomsCount(2);
    expected.setAdultsCount(3);
    EXPECT_EQ(groups[0].info, expected);
    EXPECT_EQ(groups[1].partyID, 5000000000);
    // Adults of -4 and the absent room count both become 1.
    EXPECT_EQ(groups[1].info.adultsCount(), 1);
    EXPECT_EQ(groups[1].info.roomsCount(), 1);
    EXPECT_TRUE(savedGroupsFromProfile({}).empty());
}

TEST(SavedGroupTests, SendsOnlyChangedFields)
{
    const SavedGroup stored{7, family({{2010, 4, 3}, {2014, 11, 20}})};
    // The members are one text: the number of adults, then each child's birthday, separated by
    // commas.
    EXPECT_EQ(fieldsToCreate(stored.info),
              (QVariantMap{{"traveller_party_op", "create"},
                           {"traveller_party_name", "Family"},
                           {"traveller_party_members", "2,2010-04-03,2014-11-20"},
                           {"traveller_party_rooms", 1}}));
    EXPECT_EQ(fieldsToDelete(stored), (QVariantMap{{"traveller_party_op", "delete"}, {"traveller_party_id", 7}}));

    RZMutableSavedGroupInfo changed(stored.info);
    QVariantMap fields{{"traveller_party_op", "update"}, {"traveller_party_id", 7}};
    // An update names the operation and the group, then adds just what differs from the stored
    // one.
    changed.setRoomsCount(2);
    fields.insert(profileFieldForKey("roomsCount"), 2);
    EXPECT_EQ(fieldsToUpdate(stored, changed), fields);
    // The comparison is still with the stored group, so the room count is sent again. Without
    // children the members shrink to the adult count, "2".
    changed.setBirthdaysOfChildren({});
    fields.insert(profileFieldForKey("childrenCount"), "2");
    EXPECT_EQ(fieldsToUpdate(stored, changed), fields);
}
