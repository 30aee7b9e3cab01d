/*
 * Checks the list of favorite destinations that the app shares through one instance and keeps on
 * the server for each account. A change shows at once, before the response, and is taken back only
 * when the server refuses it. The tests sign in, which loads the list, then make changes under
 * faults and compare the list with the server's. Since the instance is shared, signing in and out
 * decides whose favorites it shows.
 */
#include "Core/Discovery/DestinationFavorites.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Clock.h"
#include "Support/WaitFor.h"
#include "servers/Methods/Discovery/DestinationFavourites.h"

namespace {

class DestinationFavoritesTests : public ServersUnderTest
{
protected:
    static DestinationFavorites &favorites() { return *DestinationFavorites::instance(); }
    static void signIn(qint64 account)
    {
        // The list is loaded right after signing in, so the tests start from what the server
        // holds.
        TestAccount::signIn(tokenFor(account), account);
        load();
    }
    static void load()
    {
        bool isLoaded = false;
        // Errors are ignored, as the callers look at the list itself.
        favorites().load([&](const Error &) { isLoaded = true; });
        EXPECT_TRUE(waitFor([&] { return isLoaded; }));
    }
    // Waits for the change and returns its error.
    Error add()
    {
        std::optional<Error> result;
        favorites().add(dublin_, {}, [&](const Error &error) { result = error; });
        // Nothing has waited since the call, so the response cannot have been handled yet: the
        // city must be in the list already.
        EXPECT_TRUE(favorites().contains(dublin_.ufiWithType())) << "before the response";
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        return result.value_or(Error());
    }

    // The ID comes from the servers' own atlas, so the server knows the city that is added.
    const City dublin_{
        servers().world().atlas().matching("Dublin", 1).at(0)->id, "Dublin", CountryCode("ie"), {53.3, -6.2}};
};

} // namespace

TEST_F(DestinationFavoritesTests, KeepsChangesOnTheServer)
{
    signIn(DemoAccount::Member);
    const size_t count = favorites().favorites().size();
    EXPECT_EQ(add(), Error());
    std::optional<Error> visited;
    favorites().setVisited(dublin_.ufiWithType(), true, [&](const Error &error) { visited = error; });
    EXPECT_TRUE(waitFor([&] { return visited.has_value(); }));
    // Reads the list from the server again, so the checks below do not just see the local change.
    load();
    EXPECT_EQ(favorites().favorites().size(), count + 1);
    // The city marked here and one that the account had visited before.
    EXPECT_EQ(favorites().visitedCount(), 2);
}

TEST_F(DestinationFavoritesTests, TakesBackRefusedChange)
{
    signIn(DemoAccount::Member);
    // The request arrives but the server says no, so the city that was shown at once must go
    // again.
    respondWith("mobile.userFavourites", R"({"success": false})");
    EXPECT_NE(add(), Error());
    EXPECT_FALSE(favorites().contains(dublin_.ufiWithType()));
}

TEST_F(DestinationFavoritesTests, KeepsChangeWhoseResponseWasLost)
{
    signIn(DemoAccount::Member);
    // The response is cut off, which leaves open whether the server made the change. It must not
    // be treated as refused: the call ends without an error and the city stays.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.userFavourites"}, {"times", 3}});
    EXPECT_EQ(add(), Error());
    EXPECT_TRUE(favorites().contains(dublin_.ufiWithType()));
}

TEST_F(DestinationFavoritesTests, KeepsChangeMadeWhileListLoads)
{
    signIn(DemoAccount::Member);
    // With the clock held, the delayed list arrives only when the test moves the time.
    Clock::hold();
    // Used up by one call, so the list is delayed but the change after it is not. The fault leaves
    // the list when it is used, which shows that the server has the request.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.userFavourites"}, {"times", 1}});
    bool isLoaded = false;
    favorites().load([&](const Error &) { isLoaded = true; });
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the older list is on its way
    EXPECT_EQ(add(), Error());
    EXPECT_FALSE(isLoaded);
    bool wasMissing = false;
    // Records even a short disappearance, which a check at the end would miss. The older list
    // lacks the city and must not replace the newer change for a moment.
    const Subscription shown = favorites().observe(
        "favorites", [&] { wasMissing = wasMissing || !favorites().contains(dublin_.ufiWithType()); });
    // Half a second is the delay of 500 milliseconds, so the older list arrives now.
    Clock::advance(0.5);
    EXPECT_TRUE(waitFor([&] { return isLoaded; }));
    EXPECT_TRUE(favorites().contains(dublin_.ufiWithType()));
    EXPECT_FALSE(wasMissing);
}

TEST_F(DestinationFavoritesTests, RefusesChangeWhileSignedOut)
{
    std::optional<Error> result;
    favorites().add(dublin_, {}, [&](const Error &error) { result = error; });
    // There is no wait before this check, so the refusal must be reported within the call.
    EXPECT_TRUE(result && isRefusedToken(*result)) << "showError() ignores it";
    EXPECT_TRUE(favorites().favorites().empty());
}

TEST_F(DestinationFavoritesTests, HidesFavoritesFromTheNextUser)
{
    signIn(DemoAccount::Member);
    EXPECT_FALSE(favorites().favorites().empty());
    // Reset as by a restart, so that the new object has to find the list in what was stored.
    KeyValueStorage::defaultStorage().reset();
    EXPECT_EQ(DestinationFavorites().favorites().size(), favorites().favorites().size()) << "stored for a restart";
    injectFault({{"fault", "delay"}, {"amount", 100}, {"calls", "mobile.userFavourites"}, {"times", 1}});
    favorites().load();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the response is on its way
    TestAccount::signOut();
    // Waits longer than the response is delayed. The list of the former user arrives after signing
    // out and must be dropped.
    EXPECT_FALSE(waitFor([] { return !favorites().favorites().empty(); }, 300));
    // The stored copy must not show up either when a new object reads it after signing out.
    EXPECT_TRUE(DestinationFavorites().favorites().empty());
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(favorites().favorites().empty());
}

TEST_F(DestinationFavoritesTests, MakesChangesOfExpiredSessionForSameUserOnly)
{
    using End = AccountSession::End;
    const UfiWithType lisbon{servers().world().atlas().matching("Lisbon", 1).at(0)->id};
    // Changes refused for an expired session wait for the same user to sign in again. Another user
    // or a deliberate sign-out discards them. The case that alters the account on the server comes
    // last, since the others expect its first state.
    for (const auto &[end, next, areMade] : {std::tuple(End::TokenExpired, DemoAccount::Plain, false),
                                             std::tuple(End::SignedOut, DemoAccount::Member, false),
                                             std::tuple(End::TokenExpired, DemoAccount::Member, true)}) {
        signIn(DemoAccount::Member);
        // From here on the server refuses the token, so both changes below fail although the app
        // still counts as signed in.
        control("revokeTokens", {{"email", "member@example.com"}});
        std::optional<Error> refusal;
        favorites().add(dublin_, {}, [&](const Error &error) { refusal = error; });
        favorites().remove(lisbon, {});
        EXPECT_TRUE(waitFor([&] { return refusal.has_value(); }));
        TestAccount::signOut(end);
        signIn(next);
        EXPECT_EQ(favorites().contains(dublin_.ufiWithType()), areMade);
        // Lisbon is in the member's list from the start. It is missing when the removal was made,
        // and also for the other account, which has no favorites.
        EXPECT_EQ(favorites().contains(lisbon), next == DemoAccount::Member && !areMade);
        // The server is checked too, and waited for, as the changes may reach it after the list
        // shows them. The copy in the capture list helps compilers that cannot capture a
        // structured binding.
        EXPECT_TRUE(waitFor([&, areMade = areMade] {
            const QSet<qint64> cities = favouriteCities(DemoAccount::Member, servers().world());
            return cities.contains(dublin_.ufiWithType().ufi) == areMade && cities.contains(lisbon.ufi) != areMade;
        }));
    }
}
