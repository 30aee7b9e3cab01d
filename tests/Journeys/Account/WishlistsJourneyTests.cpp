/*
 * Follows wish lists through their whole life: local lists that join an account, renaming and
 * deleting, notes, the map, and loss of connection or session. The helpers open the lists, enter
 * "Summer trip" and write notes, while tests compare the screen with WishListService, whose lists
 * are replaced as the server answers. For that reason tests wait for a list, an id or the end of
 * loading before reading them. Faults and revoked tokens are set just before the tap whose request
 * they should hit, and cleared before the next attempt.
 */
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"

namespace {

class WishlistsJourneyTests : public PropertyJourney
{
protected:
    static const WishLists &lists() { return WishListService::instance()->wishlists(); }
    static bool hasList(const QString &name)
    {
        // The projection compares each list's name; std::ranges::find applies a member function
        // through pointers as well, so no lambda is needed.
        return std::ranges::find(lists(), name, &RZWishList::name) != lists().end();
    }

    void openMyLists()
    {
        // ASSERT_TRUE returns from this helper only. The calling test runs on, but is marked as
        // failed.
        ASSERT_TRUE(RZUI::shared().openScreen("wish-lists"));
        driver.settle();
    }
    void openSummerTrip()
    {
        driver.waitFor("Summer trip").tap();
        // This note belongs to a property in the list, so seeing it means that the contents have
        // loaded and not just the title.
        driver.waitFor("Ask for a room at the back");
        driver.settle();
    }
    void writeNoteInSummerTrip(const QString &text)
    {
        openMyLists();
        openSummerTrip();
        driver.tap(button("Edit note"));
        driver.waitFor(heading("Note"));
        // Typing adds to the end of the existing note, which is why callers pass text with a
        // leading space: "Ask for a room at the back" and " It is quiet." become one note.
        driver.type(text);
    }
    void enterName(const QString &name, const QString &confirm)
    {
        // Selects the old name so that typing replaces it. Otherwise renaming "My favourites" to
        // "Music" would join the two.
        driver.press(Qt::Key_A, Qt::ControlModifier);
        driver.type(name);
        driver.tap(button(confirm));
        driver.settle();
    }
};

} // namespace

TEST_F(WishlistsJourneyTests, LocalListJoinsTheAccountAfterSignIn)
{
    launch();
    const auto hotel = searchSalzburg();
    openMyLists();
    driver.tap("Quick list");
    driver.settle();
    expectWholeTexts("empty list");
    driver.tap(button("Start searching"));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Find a place to stay")));

    // Adds the property directly through the service, since the way through the save screen has
    // tests of its own.
    lists().first()->addHotelWithId(hotel->hotel_id);
    openMyLists();
    driver.waitUntil([] { return !lists().first()->hotels().empty(); }); // which reloads the table
    expectWholeTexts("lists signed out");
    driver.tap("Quick list");
    driver.waitFor(button("Add a note")).tap();
    driver.settle();
    driver.type("Quiet side");
    screenshot("note");
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Quiet side"));
    restart();
    EXPECT_EQ(lists().first()->noteForHotelWithId(hotel->hotel_id), "Quiet side");

    signIn("plain@example.com");
    // After signing in, the property saved locally has to turn up among the account's lists.
    driver.waitUntil([&] { return WishListService::instance()->hotelIsLoved(*hotel); });
    openMyLists();
    driver.waitFor("My favourites").tap();
    driver.waitFor(hotel->name).tap();
    driver.settle();
    EXPECT_TRUE(driver.sees(hotel->name));
    // The property's name also stands in the list, so the missing list heading is what proves that
    // the property page has opened.
    EXPECT_FALSE(driver.sees(heading("My favourites")));
}

TEST_F(WishlistsJourneyTests, NoteIsThatOfThePropertyAfterScrolling)
{
    launch();
    searchSalzburg();
    const WishListPointer list = lists().first();
    // Gives up to ten properties a note that contains their own name, so a note shown for the
    // wrong property can be told apart.
    for (const auto &hotel : HotelResults::instance().primaryRelevant() | std::views::take(10)) {
        list->addHotelWithId(hotel->hotel_id);
        list->setNote("Note on " + hotel->name, hotel->hotel_id);
    }
    openMyLists();
    driver.tap("Quick list");
    driver.waitFor(button("Edit note"));
    driver.settle();
    // Scrolls to the end of the list, so that the last row comes into view after others have
    // passed by.
    for (int page = 0; page < 8; ++page)
        driver.scrollPage();
    driver.findAll(button("Edit note")).back().tap();
    driver.waitFor(heading("Note"));
    // The last button must open the note of the last property, not that of a row shown earlier in
    // its place.
    EXPECT_EQ(driver.find(field("Note")).value(), "Note on " + list->hotels().back()->name);
}

TEST_F(WishlistsJourneyTests, CreatesRenamesAndDeletesLists)
{
    launch();
    signIn("member@example.com");
    openMyLists();
    // Waits for the contents of the last list too, because rows that fill up later would shift the
    // positions used below.
    driver.waitUntil([] { return lists().size() == 2 && lists().last()->hotels().size() == 2; });
    driver.settle();
    screenshot("lists");
    driver.tap(button("Edit"));
    driver.settle();
    EXPECT_FALSE(driver.sees("Create a new list"));
    // The row's height on screen is kept because the two taps that follow aim at places without a
    // label: 20 from the left for the editing control and 340 for Delete.
    const double row = driver.find("Summer trip").frame().center().y();
    driver.tap(QPointF(20, row)); // the editing control
    driver.settle();
    screenshot("deleting a list");
    driver.tap(QPointF(340, row)); // Delete
    driver.settle();
    EXPECT_FALSE(hasList("Summer trip"));
    // While editing, a tap on a list asks for a new name instead of opening the list.
    driver.tap("My favourites");
    driver.settle();
    enterName("Music", "OK");
    EXPECT_TRUE(driver.sees("Music"));
    WishListService::instance()->updateWishlists(true); // its response follows those of the changes
    driver.waitUntil([] { return !WishListService::instance()->isLoading(); });

    driver.tap(button("Done"));
    driver.settle();
    driver.tap("Create a new list");
    driver.settle();
    // Names are cut at 40 characters: of the 45 typed here, the list keeps the first 40.
    enterName(QString(45, 'x'), "Create");
    EXPECT_TRUE(hasList(QString(40, 'x')));
    // The list is shown before the server has given it an id, so the test waits for that before it
    // cuts the connection.
    driver.waitUntil([] { return lists().last()->wishlistId().has_value(); });

    driver.tap(button("Edit"));
    goOffline();
    // Losing the connection ends editing by itself, although nobody has tapped Done.
    driver.waitUntil([&] { return !driver.sees(button("Done")); });
    driver.settle();
    EXPECT_TRUE(driver.sees("Create a new list"));
    screenshot("lists offline");
}

TEST_F(WishlistsJourneyTests, LoadsListsWhenWindowIsActivated)
{
    launch();
    signIn("member@example.com");
    const auto isLoading = [] { return WishListService::instance()->isLoading(); };
    driver.waitUntil([&] { return hasList("Summer trip") && !isLoading(); });
    // Leaves and returns to the app with the clock 1801 seconds ahead, one second more than half
    // an hour, so that the lists count as old. Each call adds to the time already set.
    const auto activateAfterHalfAnHour = [this] {
        application->setState(UIApplicationState::Inactive);
        Calendar::setNow(Calendar::now().addSecs(1801));
        application->setState(UIApplicationState::Active);
        driver.wait(1.1);
    };
    injectFault({{"fault", "html"}}); // as in a network with a login page
    activateAfterHalfAnHour();
    driver.waitUntil([&] { return !isLoading(); });
    driver.settle();
    // A refresh that the user did not ask for must fail quietly, without an alert.
    EXPECT_FALSE(driver.sees(button("OK")));
    servers().faults().clear();
    // Deletes the last list, "Summer trip", on the server behind the app's back. It can disappear
    // from the app only through a new download.
    servers().world().table("wishlists").remove(lists().last()->wishlistId().value());
    activateAfterHalfAnHour();
    driver.waitUntil([] { return !hasList("Summer trip"); });
}

TEST_F(WishlistsJourneyTests, OpenListClosesWhenTheSessionEnds)
{
    launch();
    signIn("member@example.com");
    openMyLists();
    // Editing is switched on and off once before the list is opened, so the later screens are
    // reached after that change of state.
    driver.tap(button("Edit"));
    driver.settle();
    driver.tap(button("Done"));
    driver.settle();
    openSummerTrip();
    expectWholeTexts("list");
    driver.tap(button("Edit note"));
    driver.waitFor(heading("Note"));
    // Ends the session with two screens open above the lists; both the note and the list it
    // belongs to must close.
    account().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Note")));
    EXPECT_FALSE(driver.sees(heading("Summer trip")));
    EXPECT_TRUE(driver.sees("Quick list"));
    EXPECT_FALSE(driver.sees(button("Edit")));
}

TEST_F(WishlistsJourneyTests, NoteIsSavedAfterAnExpiredSession)
{
    launch();
    signIn("member@example.com");
    // Signs in again after the message and waits until some list has a note with the given text.
    // It looks through the lists afresh on each poll, because signing in loads them anew.
    const auto signInAndWaitForNote = [this](const QString &text) {
        driver.waitFor("You have been signed out");
        driver.tap(button("Cancel"));
        driver.settle();
        signIn("member@example.com");
        driver.waitUntil([&] {
            return std::ranges::any_of(lists(), [&](const auto &list) {
                return std::ranges::any_of(
                    list->hotelIds(), [&](qint64 hotel) { return list->noteForHotelWithId(hotel).contains(text); });
            });
        });
    };
    writeNoteInSummerTrip(" It is quiet.");
    // Revoked after the note was typed but before Done, so that saving the note is the request
    // that fails.
    control("revokeTokens", {{"email", "member@example.com"}});
    driver.tap(button("Done"));
    signInAndWaitForNote("It is quiet.");

    writeNoteInSummerTrip(" And warm.");
    // The first attempt fails with a server error, which closes the editor but keeps the text for
    // the next time it opens.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.Wishlist"}});
    driver.tap(button("Done"));
    dismissAlert();
    driver.settle();
    servers().faults().clear();
    // Reopening brings back the unsaved text, so " And warm." need not be typed again.
    driver.tap(button("Edit note"));
    driver.waitFor(heading("Note"));
    control("revokeTokens", {{"email", "member@example.com"}});
    WishListService::instance()->updateWishlists(true); // is refused while the note is still open
    // Both sentences are expected: the first was saved in the earlier round, the second comes from
    // the text kept after two failures.
    signInAndWaitForNote("It is quiet. And warm.");
    // Loads the lists once more, so the note checked below is the one the server has stored.
    WishListService::instance()->updateWishlists(true);
    driver.waitUntil([] { return !WishListService::instance()->isLoading(); });
    openMyLists();
    driver.waitFor("Summer trip").tap();
    driver.waitFor("It is quiet. And warm.");
    screenshot("note after an expired session");
}

TEST_F(WishlistsJourneyTests, NoteStaysOpenWithoutConnection)
{
    launch();
    signIn("member@example.com");
    writeNoteInSummerTrip(" It is quiet.");
    goOffline();
    driver.settle();
    driver.tap(button("Done"));
    dismissAlert("No internet connection");
    driver.settle();
    // Without a connection the editor stays open with its text, unlike after a server error, where
    // it closes.
    EXPECT_TRUE(driver.sees(heading("Note")));
    screenshot("note offline");

    goOnline();
    driver.settle();
    // The same text is sent again without retyping it, and this time the editor closes.
    driver.tap(button("Done"));
    driver.waitFor("It is quiet.");
    EXPECT_FALSE(driver.sees(heading("Note")));
}

TEST_F(WishlistsJourneyTests, EditorKeepsNoteThatCouldNotBeSaved)
{
    launch();
    signIn("member@example.com");
    writeNoteInSummerTrip(" It is quiet.");
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.Wishlist"}});
    driver.tap(button("Done"));
    dismissAlert();
    driver.settle();
    // The list goes back to the note that the server has, so it never shows text that was not
    // saved.
    EXPECT_TRUE(driver.sees("Ask for a room at the back"));
    EXPECT_FALSE(driver.sees("It is quiet."));

    servers().faults().clear();
    driver.tap(button("Edit note"));
    driver.waitFor(heading("Note"));
    // The editor, in contrast, still has the whole text: the old note followed by the added
    // sentence.
    EXPECT_EQ(driver.find(field("Note")).value(), "Ask for a room at the back It is quiet.");
    screenshot("note that was not saved");
    driver.tap(button("Done"));
    WishListService::instance()->updateWishlists(true); // its response follows that of the change
    driver.waitUntil([] { return !WishListService::instance()->isLoading(); });
    driver.settle();
    EXPECT_TRUE(driver.sees("Ask for a room at the back It is quiet."));
}

TEST_F(WishlistsJourneyTests, ShowsErrorWhenPropertiesCannotBeLoaded)
{
    launch();
    // Set before signing in, so that the details of the properties fail from the first request on,
    // while the lists themselves still load.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*getHotels*"}});
    signIn("member@example.com");
    openMyLists();
    // openSummerTrip() can't be used here, because it waits for a note that appears only once the
    // properties have loaded.
    driver.waitFor("Summer trip").tap();
    driver.waitFor(button("Try again"));
    driver.settle();
    screenshot("list not loaded");
    // That button belongs to an empty list; a list that failed to load must not look like one.
    EXPECT_FALSE(driver.sees(button("Start searching")));
    servers().faults().clear();
    driver.tap(button("Try again"));
    driver.waitFor("Ask for a room at the back");
}

TEST_F(WishlistsJourneyTests, MapShowsCardOfTappedProperty)
{
    const ExperimentVariant map("ios_uf_map_wishlist_iphone", 1);
    launch();
    signIn("member@example.com");
    openMyLists();
    openSummerTrip();
    const auto hotels = lists().last()->hotels();
    driver.tap("Show on map");
    driver.settle();
    // Taps the second property by its name on the map, which brings up its card.
    driver.tap(hotels.at(1)->name);
    driver.settle();
    screenshot("map of a list");
    // The rating on the card leads on to the property, so the heading of the map must be gone
    // afterwards.
    driver.tap(button("Superb"));
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("List on the map")));
}

TEST_F(WishlistsJourneyTests, ShowsListsInArabic)
{
    launch();
    setLanguage("ar");
    openMyLists();
    screenshot("lists signed out");
    signIn("member@example.com");
    // The names of lists and notes are the user's own words, so they stay in English although the
    // app is in Arabic.
    driver.waitFor("Summer trip").tap();
    driver.waitFor("Ask for a room at the back");
    screenshot("list");
}

TEST_F(WishlistsJourneyTests, MenuShowsFavouritesUntilTheyAreMigrated)
{
    launch();
    const auto hotel = searchSalzburg();
    // Marks the property as a favourite in the older way, without a list; true means that it is
    // now a favourite.
    EXPECT_TRUE(WishListService::instance()->flipFavoriteStatusForHotel(*hotel));
    driver.settle();
    driver.tap(button("OK")); // explains the first favourite
    openMyLists();
    // The same screen shows plain favourites here, and "My lists" after signing in.
    EXPECT_TRUE(driver.sees(heading("Favourites")));
    EXPECT_TRUE(driver.sees(hotel->name));
    signIn("plain@example.com");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("My lists")));
    // Migration must not lose the favourite: it has to be found in the account's lists in the end.
    driver.waitUntil([&] { return WishListService::instance()->hotelIsLoved(*hotel); });
}
