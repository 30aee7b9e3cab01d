/*
 * Lists the data that the application keeps for a signed-in account, with a way to create and to
 * find each kind, so that a test can check that none of it outlives the session. A test runs the
 * list as a whole: it calls the `add` functions first and then asks `isPresent`. Fixed ids, names
 * and addresses tie the two halves of a row together. Where the next user may have data of the
 * same kind, a row looks for something of the first user, and some rows ask the servers under test
 * who owns a reservation.
 */
#pragma once

#include "Core/Account/AccountStorage.h"
#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/RZGuestDetails.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Guides/Files/GuideStorageKeys.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/SqliteDatabase.h"
#include "Platform/Storage/UserDefaults.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"

#include <QImage>

// Asks the world of the servers under test and not the application, so the answer stays the same
// after the application has dropped the account. It takes a single number, which lets rows hand it
// straight to any_of over a list of numbers.
inline bool isReservationOfFirstUser(const QString &number)
{
    // The using-declaration in a derived type makes `servers` public here, so that a free function
    // can call it.
    struct Servers : ServersUnderTest
    {
        using ServersUnderTest::servers;
    };
    return Reservations(Servers::servers().world()).findOwned(number, DemoAccount::Member).has_value();
}

// The row for messages passes these identifiers to isReservationOfFirstUser, that is, it takes
// them for reservation numbers.
inline QStringList storedMessageThreads()
{
    SqliteDatabase file;
    QStringList identifiers;
    if (!file.open(AppFolders::documents() + "/Intercom/p2g_intercom.sqlite", SqliteDatabase::ReadOnly)) {
        for (const QVariantMap &thread : file.rows("SELECT identifier FROM P2GManagedMessageThread"))
            identifiers << thread["identifier"].toString();
    }
    return identifiers;
}

// Reads the saved copy of the wishlists, which the row checks besides the lists that
// WishListService holds in memory. A QVariant that holds no list converts to an empty one, which
// then gives no names.
inline QStringList storedWishlists()
{
    QStringList names;
    for (const QVariant &list :
         KeyValueStorage::defaultStorage().objectForKey("wishlists", KeyValueStorageRecentsDomain).toList())
        names << list.toMap()["name"].toString();
    return names;
}

// Reads the saved list of unlocked guides and not GuideStays, so the row checks what a later
// launch would find in the storage. An entry without "resvana_number" adds an empty string.
inline QStringList storedGuideStays()
{
    QStringList numbers;
    const QVariant stored =
        KeyValueStorage::defaultStorage().objectForKey("kKeyCityGuidesUnlockedList", KeyValueStorageCityGuideDomain);
    for (const QVariant &stay : stored.toList())
        numbers << stay.toMap()["resvana_number"].toString();
    return numbers;
}

// Something that belongs to the signed-in user. `add` creates it or loads it, and may finish later; `isPresent` must be
// false for data that the next user (plain@example.com) has of their own.
struct AccountData
{
    // Identifies the row in the lists of names that the test compares, so a failure tells which
    // data was missing or left over.
    const char *name;
    // The test calls it a second time when the data is already there, so repeating it must do no
    // harm. A row with nothing to do gives an empty lambda, because calling an empty std::function
    // throws.
    std::function<void()> add;
    // It is polled, and asked again after a restart, so it must look without changing the data or
    // waiting for it.
    std::function<bool()> isPresent;
};

// Each feature that keeps data of an account adds a row. The first user is member@example.com.
inline const std::vector<AccountData> accountData = {
    {"profile", [] {}, [] { return AccountStorage().profile()["uid"].toLongLong() == DemoAccount::Member; }},
    {"profile picture",
     [] {
         // A new QImage of a given size has undefined pixels, so it is filled before it is saved.
         // The check asks only whether a picture can be loaded, whatever its colour.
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
    {"confirmed email address", [] { RZGuestDetails::setVerifiedEmail("ada@example.com"); },
     [] { return !RZGuestDetails::verifiedEmail().isEmpty(); }},
    {"recent searches",
     [] {
         // The city's id, 4242, is the key under which `isPresent` looks for the search in
         // recentSearchesMap.
         RZSearchOptions search;
         search.setDestination(
             std::make_shared<City>(4242, "Testville", CountryCode("pt"), CLLocationCoordinate2D{38.7, -9.1}));
         RecentSearchesCloud::instance()->storeSearch(search);
     },
     [] { return RecentSearchesCloud::instance()->recentSearchesMap().contains(4242); }},
    {"last used filters",
     [] {
         // The filter has to be set before saveFilters, or there would be no choice to save.
         // Resetting comes last, so that the check rests on the saved filters and not on those in
         // use.
         HotelResults::instance().filterForType(HotelFilterType::Stars).restore(QVariantList{4});
         HotelResults::instance().saveFilters();
         HotelResults::instance().resetFilters();
     },
     [] { return !HotelResults::instance().filtersWithLastUsed().isEmpty(); }},
    {"reservations", [] { AggregateResvanaCloud::instance()->refreshResvanas(); },
     [] {
         // A list that is not empty would prove nothing, since the next user may have reservations
         // too, so the guest's address decides.
         return std::ranges::any_of(AggregateResvanaCloud::instance()->resvanas(),
                                    [](const auto &each) { return each->guest_email == u"member@example.com"; });
     }},
    {"wishlists", [] { WishListService::instance()->updateWishlists(true); },
     [] {
         // Either trace counts as present, the list in memory or the saved one, so after the
         // session both must be without this name.
         const WishLists &lists = WishListService::instance()->wishlists();
         return std::ranges::find(lists, "Summer trip", &RZWishList::name) != lists.end()
             || storedWishlists().contains("Summer trip");
     }},
    {"favourite destinations", [] { DestinationFavorites::instance()->load(); },
     [] { return !DestinationFavorites::instance()->favorites().empty(); }},
    {"notifications", [] { NotificationsModel::sharedModel().refreshNotifications(); },
     [] {
         // Looks for a notification about a reservation of the first user, as the next user may
         // have notifications of their own.
         return std::ranges::any_of(NotificationsModel::sharedModel().notifications(), [](const auto &each) {
             return isReservationOfFirstUser(each.resvanaIdentifier());
         });
     }},
    {"messages", [] { P2GMessageThreadsViewModel::sharedModel().refreshThreads(); },
     [] { return std::ranges::any_of(storedMessageThreads(), isReservationOfFirstUser); }},
    {"unlocked guides", [] { GuideStays::instance()->updateUnlockedGuidesList(); },
     [] { return std::ranges::any_of(storedGuideStays(), isReservationOfFirstUser); }},
    {"booked properties",
     [] {
         // The id differs from the 4242 of the viewed property, so neither of the two rows can be
         // satisfied by the property of the other.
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
