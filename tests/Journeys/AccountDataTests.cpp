/*
 * Checks that data an account leaves on the device is gone once its session ends. A table pairs a
 * way to create one kind of data with a way to see whether it is present, and the parameterised
 * test walks the whole table for three ways of ending a session. It first makes sure that the rows
 * are present, then ends the session while delayed responses are under way. It looks for leftovers
 * at once, after those responses were due, and after a restart. Rows with an empty `add` rely on
 * data that comes with the sign-in.
 */
#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Journeys/AccountJourney.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Storage/UserDefaults.h"

#include <QImage>

namespace {

// Something that belongs to the signed-in user. `add` may finish later; `isPresent` must be false for data that the
// next user (plain@example.com) has of their own.
struct AccountData
{
    const char *name;
    std::function<void()> add;
    // Polled while the test waits, so it must not change what it looks at.
    std::function<bool()> isPresent;
};

// Each feature that keeps data of an account adds a row. The first user is member@example.com.
const std::vector<AccountData> accountData = {
    {"profile", [] {}, [] { return AccountStorage().profile()["uid"].toLongLong() == DemoAccount::Member; }},
    {"profile picture",
     [] {
         QImage picture(8, 8, QImage::Format_RGB32);
         picture.fill(Qt::red);
         RZUserProfileService::instance().saveProfilePictureToDisk(picture);
     },
     [] { return !RZUserProfileService::instance().loadProfilePictureFromDisk().isNull(); }},
    {"uploaded picture's number", [] { UserDefaults::standard()->set("kLastUploadedProfilePictureIDKey", "7"); },
     [] { return !UserDefaults::standard()->string("kLastUploadedProfilePictureIDKey").isEmpty(); }},
    {"unsaved profile changes",
     [] { userProfileEditor()->edit([](RZUserProfile &profile) { profile.city = "Testville"; }); },
     [] { return userProfileEditor() && userProfileEditor()->isDirty(); }},
    {"password", [] { RZKKeyChain::localKeychain().setObject("secret", "member@example.com"); },
     [] { return !RZKKeyChain::localKeychain().objectForKey("member@example.com").isEmpty(); }},
    {"remembered guest details",
     [] { KeyValueStorage::defaultStorage().storeObject("Ada", "ResvanaDetails_first_name"); },
     [] { return KeyValueStorage::defaultStorage().objectForKey("ResvanaDetails_first_name") == "Ada"; }},
    {"recent searches",
     [] {
         RZSearchOptions search;
         // The destination's id, 4242, is the key that `isPresent` looks up in the map.
         search.setDestination(
             std::make_shared<City>(4242, "Testville", CountryCode("pt"), CLLocationCoordinate2D{38.7, -9.1}));
         RecentSearchesCloud::instance()->storeSearch(search);
     },
     [] { return RecentSearchesCloud::instance()->recentSearchesMap().contains(4242); }},
    {"reservations", [] {},
     [] {
         // Compares the guest's address instead of expecting an empty list, because the next user
         // has reservations too.
         return std::ranges::any_of(AggregateResvanaCloud::instance()->resvanas(),
                                    [](const auto &each) { return each->guest_email == u"member@example.com"; });
     }},
    {"wishlists", [] {},
     [] {
         const WishLists &lists = WishListService::instance()->wishlists();
         return std::ranges::find(lists, "Summer trip", &RZWishList::name) != lists.end();
     }},
    {"booked properties",
     [] {
         // Has another id than the viewed property below, so that neither hotel can stand in for
         // the other.
         Hotel hotel;
         hotel.hotel_id = 4243;
         HotelCloud::instance()->saveHotel(hotel, HotelCollection::Booked);
     },
     [] { return HotelCloud::instance()->isInCollection(4243, HotelCollection::Booked); }},
    {"viewed properties",
     [] {
         Hotel hotel;
         hotel.hotel_id = 4242;
         HotelCloud::instance()->saveHotel(hotel, HotelCollection::Viewed);
     },
     [] { return HotelCloud::instance()->isInCollection(4242, HotelCollection::Viewed); }},
};

class AccountDataTests : public AccountJourney, public testing::WithParamInterface<AccountSession::End>
{
protected:
    // Returns names rather than a yes or no, so that a failed comparison with an empty list prints
    // the rows concerned: with `false` those still missing, with `true` those still there.
    static QStringList namesOfData(bool present)
    {
        QStringList names;
        for (const AccountData &data : accountData) {
            if (data.isPresent() == present)
                names << data.name;
        }
        return names;
    }

    void endSession()
    {
        switch (GetParam()) {
        case AccountSession::End::SignedOut: return account().logout();
        case AccountSession::End::TokenExpired:
            // The tokens are revoked on the server, so the app learns of it only from a request,
            // which `reopen()` causes.
            control("revokeTokens", {{"email", "member@example.com"}});
            reopen();
            driver.waitFor(button("Cancel")); // the offer to sign in again
            return driver.tap(button("Cancel"));
        // Signs in over the running session, with no sign-out before it.
        case AccountSession::End::UserChanged: return signIn("plain@example.com");
        }
    }
};

std::string nameOfSessionEnd(const testing::TestParamInfo<AccountSession::End> &info)
{
    // The enumerator's value is the index, so the names must follow the order in which the enum
    // declares its values.
    return std::array{"SignedOut", "TokenExpired", "UserChanged"}[size_t(info.param)];
}

} // namespace

TEST_P(AccountDataTests, NothingOfTheAccountIsLeftWhenItsSessionEnds)
{
    launch();
    signIn("member@example.com");
    for (const AccountData &data : accountData)
        data.add();
    // If a row were never present, the checks below would pass without proving anything. The wait
    // stops as soon as no row is missing; if it runs out, the assertion names the missing ones.
    waitFor([] { return namesOfData(false).isEmpty(); }, 5000);
    ASSERT_EQ(namesOfData(false), QStringList());

    // The stores refresh, and their responses are still on the way when the session ends.
    constexpr int delay = 300;
    injectFault({{"fault", "delay"}, {"amount", delay}, {"calls", "mobile.get*"}});
    account().reloadUserProfile();
    reopen();
    endSession();
    EXPECT_EQ(namesOfData(true), QStringList());
    // Waits for the unwanted case: a late response that brings data back ends the wait early.
    // Otherwise it runs for the full 2 * 300 = 600 and the list is still empty.
    waitFor([] { return !namesOfData(true).isEmpty(); }, 2 * delay);
    EXPECT_EQ(namesOfData(true), QStringList()) << "after the late responses";

    // Finds data that has left memory but not storage, from where a new start would load it.
    restart();
    EXPECT_EQ(namesOfData(true), QStringList()) << "after a restart";
}

INSTANTIATE_TEST_SUITE_P(EachEnd, AccountDataTests,
                         testing::Values(AccountSession::End::SignedOut, AccountSession::End::TokenExpired,
                                         AccountSession::End::UserChanged),
                         nameOfSessionEnd);
