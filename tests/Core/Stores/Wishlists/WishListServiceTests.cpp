/*
 * Runs the wish list service against a test server and checks that what the user sees and what the
 * server holds agree in the end when calls are lost, refused or answered late. A typical test
 * signs in, lets the first refresh end, sets up a fault or refusal, changes lists and waits for
 * the outcome. Changes show locally at once and are taken back if they fail, so a local check
 * right after a change says nothing about the server. Tests therefore force a refresh or read the
 * server's table.
 */
#include "Core/Stores/Wishlists/WishListService.h"

#include "Core/Stores/Hotels/HotelCloudUnderTest.h"
#include "Core/Stores/Wishlists/WishListAlerts.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/URLLoading/NetworkMonitor.h"

namespace {

// The parameter selects the older or the newer client.
class WishListServiceTests : public HotelCloudUnderTest, public testing::WithParamInterface<int>
{
protected:
    static WishListService &service() { return *WishListService::instance(); }
    static void waitForRefresh()
    {
        // Returns at once when nothing is loading, so the refresh must have been started before
        // this is called.
        EXPECT_TRUE(waitFor([] { return !service().isLoading(); }));
    }
    static void signIn(qint64 account)
    {
        // Creates the shared service first, so that it is there to notice the new session and
        // start loading.
        service();
        TestAccount::signIn(tokenFor(account));
        waitForRefresh();
    }
    // Refreshes until the server's lists meet the condition.
    static bool serverHas(const std::function<bool()> &condition)
    {
        // Asks for a new refresh at each attempt, since a change may reach the server after an
        // earlier response was made.
        return waitFor([&] {
            service().updateWishlists(true);
            waitForRefresh();
            return condition();
        });
    }

    static qint64 lastHotelOnServer(const WishListPointer &list)
    {
        // Reads the server's own table, so a change that is so far only local doesn't count. The
        // list needs an ID, and the stored record at least one hotel.
        const auto record = servers().world().table("wishlists").find(list->wishlistId().value());
        return record.value().values["hotels"].toList().last().toMap()["id"].toLongLong();
    }
    static void dropChanges(int count)
    {
        injectFault({{"fault", "drop"}, {"calls", "mobile.Wishlist"}, {"times", count}});
    }
    static bool haveDroppedChanges()
    {
        // A fault leaves the list once it has been applied the given number of times, so an empty
        // list means that the calls were really dropped. This works while no other fault is set.
        return waitFor([] { return servers().faults().list().isEmpty(); });
    }

    struct Alerts : WishListAlerts
    {
        void showError(const Error &) const override { ++errors; }
        mutable int errors = 0;
    };
    static std::shared_ptr<Alerts> countAlerts()
    {
        const auto alerts = std::make_shared<Alerts>();
        WishListAlerts::plugIn(alerts);
        return alerts;
    }

    const ExperimentVariant client{"use_mobile_backend_for_wishlist", GetParam()};
};

} // namespace

TEST_P(WishListServiceTests, StoresTheLocalListAndSendsItToOneAccount)
{
    EXPECT_FALSE(service().createWishlistWithName("Refused"));
    // The second argument names the lists to save the hotel in, the third those to take it out of.
    // Without an account there is a list to use, though creating another was just refused.
    service().changeWishlistsOfHotel(id(0), service().wishlists(), {});
    service().wishlists().first()->setNote("Quiet", id(0));
    // A second service has just what was stored, so finding the note there shows that it doesn't
    // live in memory alone.
    EXPECT_EQ(WishListService().wishlists().first()->noteForHotelWithId(id(0)), "Quiet");
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    service().createWishlistWithName("Trip"); // so that the first response is outdated
    waitForRefresh();
    EXPECT_TRUE(service().hotelIsLoved(*hotel(0)));
    EXPECT_EQ(service().wishlists().first()->name(), "My favourites");
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_EQ(service().wishlists().first()->noteForHotelWithId(id(0)), "Quiet");
    signIn(DemoAccount::Member);
    EXPECT_FALSE(service().hotelIsLoved(*hotel(0)));
}

TEST_P(WishListServiceTests, SendsChangesOfANewListWhenItsIDArrives)
{
    signIn(DemoAccount::Business);
    service().updateWishlists(true);
    const auto list = service().createWishlistWithName("Trip");
    // The list has no ID yet, so neither the hotel nor the new name can be sent. Both have to wait
    // for the response to the creation.
    service().changeWishlistsOfHotel(id(0), {list}, {});
    list->setName("Long trip");
    ASSERT_TRUE(waitFor([&] { return list->wishlistId().has_value(); }));
    EXPECT_TRUE(serverHas([&] { return list->name() == "Long trip" && list->hotelIds() == QList{id(0)}; }));
    EXPECT_EQ(service().wishlists(), WishLists{list});
    service().deleteWishlist(list);
    EXPECT_TRUE(serverHas([] { return service().wishlists().isEmpty(); }));
}

TEST_P(WishListServiceTests, PropertyThatComesBackHasItsNote)
{
    signIn(DemoAccount::Member);
    const WishListPointer list = service().wishlists().last();
    const qint64 hotel = list->hotelIds().first();
    list->removeHotelWithId(hotel);
    list->addHotelWithId(hotel);
    // The hotel was first in the list, so finding it last on the server shows that both the
    // removal and the addition arrived. Without this wait the old record could still supply the
    // note.
    ASSERT_TRUE(waitFor([&] { return lastHotelOnServer(list) == hotel; }));
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_EQ(list->noteForHotelWithId(hotel), "Ask for a room at the back");
}

TEST_P(WishListServiceTests, RefreshKeepsUnansweredChange)
{
    signIn(DemoAccount::Member);
    injectFault({{"fault", "drop"}, {"calls", "mobile.Wishlist"}, {"times", 1}}); // so it arrives later
    const auto list = service().wishlists().last();
    list->setName("Long trip");
    // This response may still have the old name, because the renaming was dropped and awaits its
    // repetition. Taking it over would undo what the user typed.
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_EQ(list->name(), "Long trip");
}

TEST_P(WishListServiceTests, LaterChangesCountWhenEarlierOnesAreRepeated)
{
    signIn(DemoAccount::Member);
    const WishListPointer list = service().wishlists().last();
    const qint64 hotel = list->hotelIds().first(), removed = id(0), saved = id(1);
    Clock::hold(); // so that nothing is repeated yet
    dropChanges(3);
    list->setName("Quiet");
    list->setNote("Quiet.", hotel);
    list->addHotelWithId(removed);
    // The three faults must be used up by the first round, or they would hit the changes below.
    ASSERT_TRUE(haveDroppedChanges());
    list->setName("Quiet places");
    list->setNote("Quiet. Third floor.", hotel);
    list->removeHotelWithId(removed);
    list->addHotelWithId(saved);
    // The clock still stands, so this passes only if the addition doesn't queue behind the
    // repetitions for other hotels.
    EXPECT_TRUE(waitFor([&] { return lastHotelOnServer(list) == saved; })) << "waits for other properties";

    // Now the first round is due again. A repeated "Quiet" that came after "Quiet places" would
    // bring the old name back, and a repeated addition the removed hotel.
    Clock::resume();
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_EQ(list->name(), "Quiet places");
    EXPECT_EQ(list->noteForHotelWithId(hotel), "Quiet. Third floor.");
    EXPECT_FALSE(list->hotelIds().contains(removed));
}

TEST_P(WishListServiceTests, MovedPropertyStaysSavedWhenWindowClosesMeanwhile)
{
    signIn(DemoAccount::Member);
    const WishListPointer from = service().wishlists().first(), to = service().wishlists().last();
    const qint64 hotel = from->hotelIds().first();
    // One call gets through and the later ones are dropped. Had the removal gone first, the hotel
    // would be in neither list.
    injectFault({{"fault", "drop"}, {"calls", "mobile.Wishlist"}, {"after", 1}});
    service().changeWishlistsOfHotel(hotel, {to}, {from});
    EXPECT_TRUE(waitFor([&] { return lastHotelOnServer(to) == hotel; }));
}

TEST_P(WishListServiceTests, NoteMovesWithItsProperty)
{
    signIn(DemoAccount::Member);
    const WishListPointer from = service().wishlists().last(), to = service().wishlists().first();
    const qint64 hotel = from->hotelIds().first();
    service().changeWishlistsOfHotel(hotel, {to}, {from});
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_EQ(to->noteForHotelWithId(hotel), "Ask for a room at the back");
}

TEST_P(WishListServiceTests, LeavesFormerListOnlyWhenSavedInOther)
{
    const auto alerts = countAlerts();
    signIn(DemoAccount::Member);
    const WishListPointer from = service().wishlists().first(), to = service().wishlists().last();
    const qint64 hotel = from->hotelIds().first();
    // First the server refuses the hotel, so it must remain in the former list whatever was tapped
    // there; then it accepts, and the same taps move it. The taps end with a removal, which
    // depends on the saving in the other list.
    for (const bool isRefused : {true, false}) {
        control("refuseWishlistChanges", {{"hotel_ids", isRefused ? QVariantList{hotel} : QVariantList()}});
        to->addHotelWithId(hotel);
        from->removeHotelWithId(hotel);
        from->addHotelWithId(hotel);
        from->removeHotelWithId(hotel);
        service().updateWishlists(true);
        waitForRefresh();
        EXPECT_EQ(from->hotelIds().contains(hotel), isRefused);
        EXPECT_NE(to->hotelIds().contains(hotel), isRefused);
    }

    injectFault({{"fault", "drop"}, {"calls", "mobile.Wishlist"}});
    Clock::hold();
    Calendar::startAt(Calendar::now().addSecs(3600)); // so that a refresh is due, which reports no error itself
    service().changeWishlistsOfHotel(hotel, {from}, {to});
    service().updateWishlists(false);
    // The held clock moves by 0.1 per attempt, so the repetitions run out without real waiting.
    // The lost addition gives the one alert; the removal that depended on it and the refresh must
    // not add a second.
    const auto hasAlerts = [&](int count) {
        Clock::advance(0.1);
        return alerts->errors >= count;
    };
    EXPECT_TRUE(waitFor([&] { return hasAlerts(1); }));
    EXPECT_FALSE(waitFor([&] { return hasAlerts(2); }, 150));
    EXPECT_FALSE(from->hotelIds().contains(hotel));
    EXPECT_TRUE(to->hotelIds().contains(hotel));
}

TEST_P(WishListServiceTests, LeavesListThatFailedSavingWasFor)
{
    signIn(DemoAccount::Member);
    const WishListPointer list = service().wishlists().last();
    // The server may have saved the hotel although the three responses were cut off. The removal
    // must therefore still be sent after the saving counts as failed, or the hotel would return
    // with the refresh.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.Wishlist"}, {"times", 3}});
    list->addHotelWithId(id(0));
    list->removeHotelWithId(id(0));
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_FALSE(list->hotelIds().contains(id(0)));
}

TEST_P(WishListServiceTests, FailedRemovalRestoresOnlySavedProperty)
{
    signIn(DemoAccount::Member);
    const WishListPointer list = service().wishlists().last();
    const qint64 saved = list->hotelIds().first(), unsaved = id(0);
    // Offline, the changes fail and are taken back. Undoing a removal must not bring in a hotel
    // that the server didn't have, so the state to return to is the last saved one and not the one
    // before the tap.
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    list->addHotelWithId(unsaved);
    list->removeHotelWithId(unsaved);
    list->removeHotelWithId(saved);
    list->addHotelWithId(saved);
    list->removeHotelWithId(saved);
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_FALSE(list->hotelIds().contains(unsaved));
    EXPECT_TRUE(list->hotelIds().contains(saved));
}

TEST_P(WishListServiceTests, RemovesPropertyWhileNoteWaitsAfterFailedSaving)
{
    signIn(DemoAccount::Member);
    const WishListPointer from = service().wishlists().first(), to = service().wishlists().last();
    const qint64 hotel = from->hotelIds().first();
    control("refuseWishlistChanges", {{"hotel_ids", QVariantList{hotel}}});
    to->addHotelWithId(hotel);
    from->setNote("Quiet", hotel);
    EXPECT_TRUE(waitFor([&] { return !to->hotelIds().contains(hotel); }));
    control("refuseWishlistChanges", {});
    // The refused saving in the other list must not hold this removal back: it was asked for
    // afterwards, so it isn't the second half of a move.
    from->removeHotelWithId(hotel);
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_FALSE(from->hotelIds().contains(hotel));
}

TEST_P(WishListServiceTests, ShowsStoredListsAfterDelayedRestore)
{
    signIn(DemoAccount::Member);
    const qsizetype count = service().wishlists().size();
    ASSERT_GT(count, 0);
    const QString token = RequestIdentity::current().authToken;
    // Takes the token away without ending the session, as when the app starts before it can be
    // read. The stored lists then still belong to the account that returns.
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken.clear(); });
    AccountSession::setAwaitingRestore(true);
    const auto restarted = std::make_shared<WishListService>();
    TestAccount::signIn(token);
    EXPECT_EQ(restarted->wishlists().size(), count) << "before any response";
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    EXPECT_TRUE(restarted->wishlists().isEmpty());
}

// First a repetition gets the response, and then only the reloaded lists show the change.
TEST_P(WishListServiceTests, MakesEachChangeOnceWhenResponsesAreLost)
{
    const auto alerts = countAlerts();
    signIn(DemoAccount::Business);
    for (const int lost : {1, 3}) {
        const QString name = QString("Trip %1").arg(lost);
        injectFault({{"fault", "truncate"}, {"calls", "mobile.Wishlist"}, {"times", lost}});
        const auto list = service().createWishlistWithName(name + ' ');
        ASSERT_TRUE(waitFor([&] { return list->wishlistId().has_value(); }));
        injectFault({{"fault", "truncate"}, {"calls", "mobile.Wishlist"}, {"times", lost}});
        list->setName(name + " by train");
        bool hasEnded = false;
        // Observed after the renaming was shown, so the notification awaited here is the one at
        // the end of its requests. The observation lasts as long as this variable.
        const auto end = NotificationCenter::observe(RZWishListDidChange, [&](const auto &) { hasEnded = true; });
        EXPECT_TRUE(waitFor([&] { return hasEnded; }));
        EXPECT_TRUE(serverHas([&] { return list->name() == name + " by train"; }));
    }
    EXPECT_EQ(service().wishlists().size(), 2);
    EXPECT_EQ(alerts->errors, 0);
}

TEST_P(WishListServiceTests, UndoesAndReportsRefusedChanges)
{
    const auto alerts = countAlerts();
    signIn(DemoAccount::Plain);
    control("refuseWishlistChanges", {{"hotel_ids", QVariantList{id(0)}}, {"create_without_id", true}});
    const auto list = service().wishlists().first();
    list->addHotelWithId(id(0));
    list->addHotelWithId(id(1));
    list->setNote("Not in the list", id(2));
    service().createWishlistWithName("Refused");
    EXPECT_TRUE(service().hotelIsLoved(*hotel(0)));
    EXPECT_TRUE(waitFor([&] {
        return !service().hotelIsLoved(*hotel(0)) && list->noteForHotelWithId(id(2)).isEmpty()
            && service().wishlists().size() == 1;
    }));
    EXPECT_TRUE(service().hotelIsLoved(*hotel(1)));
    // The refused hotel disappears without an alert, which is why three undone changes give two
    // errors.
    EXPECT_EQ(alerts->errors, 2) << "the note and the new list";
}

TEST_P(WishListServiceTests, ReportsNoErrorOfListThatWasDeletedMeanwhile)
{
    const auto alerts = countAlerts();
    signIn(DemoAccount::Member);
    const WishListPointer list = service().wishlists().last();
    dropChanges(1); // so it arrives after the deletion
    list->setNote("Quiet", list->hotelIds().first());
    ASSERT_TRUE(haveDroppedChanges());
    service().deleteWishlist(list);
    service().updateWishlists(true);
    waitForRefresh();
    EXPECT_EQ(alerts->errors, 0);
}

TEST_P(WishListServiceTests, RemovesListThatWasDeletedOnOtherDeviceWhenPropertyCannotBeSaved)
{
    signIn(DemoAccount::Member);
    const WishListPointer former = service().wishlists().first(), list = service().wishlists().last();
    const qint64 hotel = former->hotelIds().first();
    // Deletes the record behind the client's back, so the client learns of it when it tries to
    // save the hotel there. The move then fails as a whole: the list goes and the hotel stays
    // where it was.
    servers().world().table("wishlists").remove(list->wishlistId().value());
    service().changeWishlistsOfHotel(hotel, {list}, {former});
    EXPECT_TRUE(waitFor([&] { return !service().wishlists().contains(list); }));
    EXPECT_TRUE(former->hotelIds().contains(hotel));
}

TEST_P(WishListServiceTests, NextSessionSavesChangesOnlyForSameUserAfterExpiredOne)
{
    constexpr qint64 user = 1, otherUser = 2;
    const QString token = tokenFor(DemoAccount::Member); // also for the other user, who would see a note that was kept
    // The case that keeps its changes comes last, since they stay on the server and would show up
    // in the cases after it.
    const std::tuple<AccountSession::End, qint64, bool> cases[] = {
        {AccountSession::End::TokenExpired, otherUser, false},
        {AccountSession::End::SignedOut, user, false},
        {AccountSession::End::TokenExpired, user, true}};
    service();
    for (const auto &[end, nextUser, isSaved] : cases) {
        TestAccount::signIn(token, user);
        waitForRefresh();
        const WishListPointer list = service().wishlists().last();
        const qint64 hotel = list->hotelIds().first(), removed = list->hotelIds().last(), added = id(0);
        injectFault({{"fault", "fault"}, {"amount", RPCErrorCodeAuthTokenInvalid}, {"calls", "mobile.Wishlist"}});
        list->setNote("Quiet", hotel);
        list->setName("Quiet places");
        list->addHotelWithId(added);
        list->removeHotelWithId(removed);
        const WishListPointer newList = service().createWishlistWithName("By the sea");
        newList->addHotelWithId(hotel);
        // Waits until the failed changes are taken back on screen. What appears after the next
        // sign-in then comes from what was kept for it, not from the lists in memory.
        EXPECT_TRUE(waitFor([&] {
            return list->name() != "Quiet places" && list->noteForHotelWithId(hotel) != "Quiet"
                && !service().wishlists().contains(newList) && !list->hotelIds().contains(added)
                && list->hotelIds().contains(removed);
        }));
        TestAccount::signOut(end);
        servers().faults().clear();
        TestAccount::signIn(token, nextUser);
        waitForRefresh();
        const QSet<QString> changes{"Quiet", "Quiet places", "By the sea", "added", "removed"};
        const auto savedChanges = [&] {
            QSet<QString> texts;
            for (const auto &each : service().wishlists()) {
                if (each->wishlistId() && each->hotelIds().contains(hotel))
                    texts << each->name() << each->noteForHotelWithId(hotel);
                if (each->wishlistId() != list->wishlistId())
                    continue;
                if (each->hotelIds().contains(added))
                    texts << "added";
                if (!each->hotelIds().contains(removed))
                    texts << "removed";
            }
            // Drops ordinary names and notes. If everything was saved, "Quiet places" and "Quiet"
            // come from the old list and "By the sea" from the new one, which with the two markers
            // makes the full set of five.
            return texts & changes;
        };
        if (isSaved)
            EXPECT_TRUE(serverHas([&] { return savedChanges() == changes; }));
        else
            EXPECT_EQ(savedChanges(), QSet<QString>()) << int(end) << nextUser;
    }
}

TEST_P(WishListServiceTests, SavesMovedPropertyFirstAfterExpiredSession)
{
    signIn(DemoAccount::Member);
    const WishListPointer from = service().wishlists().first(), to = service().wishlists().last();
    const qint64 hotel = from->hotelIds().first();
    injectFault({{"fault", "fault"}, {"amount", RPCErrorCodeAuthTokenInvalid}, {"calls", "mobile.Wishlist"}});
    service().changeWishlistsOfHotel(hotel, {to}, {from});
    EXPECT_TRUE(waitFor([&] { return from->hotelIds().contains(hotel) && !to->hotelIds().contains(hotel); }));
    TestAccount::signOut(AccountSession::End::TokenExpired);
    servers().faults().clear();
    injectFault({{"fault", "drop"}, {"calls", "mobile.Wishlist"}, {"after", 2}}); // the refresh and one change
    TestAccount::signIn(tokenFor(DemoAccount::Member));
    EXPECT_TRUE(waitFor([&] { return lastHotelOnServer(to) == hotel; }));
}

TEST_P(WishListServiceTests, LosesNoPropertyWithExpiredSession)
{
    signIn(DemoAccount::Member);
    const WishListPointer first = service().wishlists().first(), last = service().wishlists().last();
    const qint64 added = id(0), moved = first->hotelIds().first();
    // The addition and the removal get through and the second addition fails, so the server lacks
    // a hotel that the user wants in the list.
    injectFault(
        {{"fault", "fault"}, {"amount", RPCErrorCodeAuthTokenInvalid}, {"calls", "mobile.Wishlist"}, {"after", 2}});
    first->addHotelWithId(added);
    first->removeHotelWithId(added);
    first->addHotelWithId(added);
    EXPECT_TRUE(waitFor([&] { return !first->hotelIds().contains(added); }));
    service().changeWishlistsOfHotel(moved, {last}, {first});
    EXPECT_TRUE(waitFor([&] { return first->hotelIds().contains(moved); }));
    TestAccount::signOut(AccountSession::End::TokenExpired);
    servers().faults().clear();
    // The target of the move is gone by the time the changes are sent again. The hotel must then
    // stay in the first list.
    servers().world().table("wishlists").remove(last->wishlistId().value());
    signIn(DemoAccount::Member);
    service().updateWishlists(true);
    waitForRefresh();
    const QList<qint64> saved = service().wishlists().first()->hotelIds();
    EXPECT_TRUE(saved.contains(added));
    EXPECT_TRUE(saved.contains(moved));
}

TEST_P(WishListServiceTests, AddsPropertyOfUnsavedListToListOfSameNameAfterExpiredSession)
{
    signIn(DemoAccount::Member);
    const qsizetype count = service().wishlists().size();
    const QString name = service().wishlists().last()->name();
    injectFault({{"fault", "fault"}, {"amount", RPCErrorCodeAuthTokenInvalid}, {"calls", "mobile.Wishlist"}});
    const WishListPointer unsaved = service().createWishlistWithName(name);
    unsaved->addHotelWithId(id(0));
    EXPECT_TRUE(waitFor([&] { return !service().wishlists().contains(unsaved); }));
    TestAccount::signOut(AccountSession::End::TokenExpired);
    servers().faults().clear();
    signIn(DemoAccount::Member);
    EXPECT_TRUE(serverHas([] { return service().wishlists().last()->hotelIds().contains(id(0)); }));
    // The unsaved list is matched by name at the next sign-in, so its hotel joins the existing
    // list and the count is unchanged.
    EXPECT_EQ(service().wishlists().size(), count);
}

TEST_P(WishListServiceTests, DownloadsPropertiesOnceWhenOneNoLongerExists)
{
    signIn(DemoAccount::Member);
    const auto list = service().wishlists().last();
    int changes = 0;
    const auto observation = NotificationCenter::observe(RZWishListDidChange, [&](const Notification &) {
        // Asks for the hotels at each change, as a screen would. If the one that can't be found
        // were requested again every time, notification and download would set each other off
        // endlessly.
        ++changes;
        list->hotels();
    });
    EXPECT_TRUE(waitFor([&] { return list->hotels().size() == 2; }));
    EXPECT_FALSE(waitFor([&] { return changes > 1; }, 150));
}

TEST_P(WishListServiceTests, MigrationKeepsRefusedFavouritesAndRetriesInTheSameList)
{
    for (const size_t number : {0, 1})
        EXPECT_TRUE(service().flipFavoriteStatusForHotel(*hotel(number)));
    EXPECT_FALSE(service().useWishlist());
    control("refuseWishlistChanges", {{"hotel_ids", QVariantList{id(1)}}});
    signIn(DemoAccount::Business);
    service().migrateFavoritesToWishlistIfNeeded();
    ASSERT_TRUE(waitFor([] { return !cloud().isInCollection(id(0), HotelCollection::Favorites); }));
    // A refused hotel must stay a favourite, and the flag unset, or nothing would try it again.
    EXPECT_TRUE(cloud().isInCollection(id(1), HotelCollection::Favorites));
    EXPECT_FALSE(FavoritesMigration::checkMigrationFlag());

    control("refuseWishlistChanges", {});
    service().migrateFavoritesToWishlistIfNeeded();
    ASSERT_TRUE(waitFor(FavoritesMigration::checkMigrationFlag));
    // Two hotels in one list show that the second run went on with the list the first had made.
    EXPECT_TRUE(serverHas(
        [] { return service().wishlists().size() == 1 && service().wishlists()[0]->hotelIds().size() == 2; }));
}

INSTANTIATE_TEST_SUITE_P(EachClient, WishListServiceTests, testing::Values(0, 1));
