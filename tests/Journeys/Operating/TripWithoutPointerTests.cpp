/*
 * Runs whole journeys, from searching and signing in to messages, reviews and city guides, by
 * keyboard and by screen reader on both devices. start() launches the application, signs in if
 * asked to, and only then confines the driver to the input under test and connects the recorder of
 * spoken texts. From there, steps of the driver alternate with expectSpoken(), which empties the
 * recorder, so a check covers what was said since the one before. Shared application state, such
 * as HotelResults, is read directly to know when loading has ended and which names to expect.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Networking/ServerFiles.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Journeys/Account/AccountJourney.h"
#include "Journeys/Operating/SpokenTexts.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Platform/Pictures/SavedPicture.h"

// Everything around the reservation, from the start screen on, on phone and tablet. A test knows only what has the
// focus and what is spoken.
namespace {

// One combination of input and device; each test runs once for each entry of devices.
struct Operation
{
    Driver::Input input;
    bool isTablet;
};

class TripWithoutPointerTests : public AccountJourney, public testing::WithParamInterface<Operation>
{
protected:
    TripWithoutPointerTests()
    {
        // Chosen in the constructor, because the device has to be settled before a test launches
        // the application.
        if (GetParam().isTablet)
            useTablet();
    }

    void start(const char *email = nullptr)
    {
        launch();
        if (email)
            signIn(email);
        // Comes after the sign-in, whose steps are therefore not bound to the input under test.
        driver.useOnly(GetParam().input);
        // The launch has made a new screen, and the recorder, which is older than that, must be
        // attached to it.
        spoken_.listen();
        driver.settle();
        // Discards what was said during the start, so that the first check sees only the test's
        // own steps.
        spoken_.take();
    }

    void openFromMenu(const QString &entry)
    {
        driver.tap(button(Device::isTablet() ? "Account" : "Menu"));
        driver.settle();
        driver.tap(entry);
        driver.settle();
    }
    // The button has the earlier screen's title if that is short.
    void goBack(const QString &title = "Back")
    {
        // The keyboard has a shortcut for going back, so title matters only to the screen reader,
        // which needs the button.
        if (GetParam().input == Driver::Input::Keyboard)
            driver.press(Qt::Key_Left, Qt::AltModifier);
        else
            driver.tap(button(title));
        driver.settle();
    }

    // On a tablet, the results slide in over the page of a property.
    void openOtherResult(const QString &name)
    {
        driver.waitFor("Check-out date");
        driver.tap(button("Results"));
        driver.settle();
        const QStringList spoken = spoken_.take();
        // The last text must be that of a row, which shows that the focus has moved into the list.
        // For an empty list, value(-1) gives an empty string and the check fails without a crash.
        EXPECT_TRUE(spoken.value(spoken.size() - 1).contains(", ListItem")) << qPrintable(spoken.join('\n'));
        // This text stands for the page of the property, which must not be reachable while the
        // results lie over it.
        EXPECT_FALSE(driver.sees("Check-out date"));
        driver.tap({QAccessible::ListItem, name});
        driver.settle();
        expectSpoken(name + ", Heading");
        driver.waitFor("Check-out date");
    }

    // Checks that End and Home lead to the last and the first row, and that each key causes
    // exactly one text.
    void expectEndsOfResults()
    {
        const HotelResults &results = HotelResults::instance();
        driver.waitUntil([&] { return !results.isLoading(); });
        driver.settle();
        const QString first = results.allRelevant().front()->localizedName();
        // Opening the first result and going back brings the focus into the list, where the keys
        // are to work.
        driver.tap({QAccessible::ListItem, first});
        driver.settle();
        goBack();
        const std::pair<Qt::Key, QString> ends[] = {{Qt::Key_End, "Search in "}, {Qt::Key_Home, first}};
        for (const auto &[key, row] : ends) {
            spoken_.take();
            driver.press(key);
            driver.settle();
            const QStringList spoken = spoken_.take();
            EXPECT_TRUE(spoken.size() == 1 && spoken.front().startsWith(row)) << qPrintable(spoken.join('\n'));
        }
    }

    // Checks what a screen reader has said since the last call.
    void expectSpoken(const QString &text)
    {
        // Taking the texts uses them up: a second call without a step in between would find
        // nothing.
        const QStringList spoken = spoken_.take();
        EXPECT_TRUE(spoken.join('\n').contains(text)) << qPrintable(text) << " is missing in:\n"
                                                      << qPrintable(spoken.join('\n'));
        // Finds equal neighbours only: "A, A" fails, while "A, B, A" passes, since returning to a
        // control may repeat its text.
        const auto twice = std::ranges::adjacent_find(spoken);
        EXPECT_EQ(twice, spoken.end()) << "Spoken twice in:\n" << qPrintable(spoken.join('\n'));
    }

    SpokenTexts spoken_;
};

} // namespace

// The longest journey: search, filters, two properties and the choice of a room. Each return to
// the results must announce their heading again.
TEST_P(TripWithoutPointerTests, SearchesFiltersAndComparesProperties)
{
    start();
    const QDate checkin = Calendar::today().addDays(3);
    driver.tap(button("Destination or property name"));
    expectSpoken("Where are you going?");
    // The suggestions need the known cities, so typing has to wait for them.
    driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
    driver.find(field()).type("Lisb");
    driver.waitUntil([&] { return !driver.sees("In progress"); });
    driver.settle();
    expectSpoken("Lisbon, City");
    driver.waitFor({QAccessible::ListItem, "Lisbon"}).tap();
    // The names of the days differ between the calendars: on the phone they include the year, on
    // the tablet they don't.
    const DateStyle spokenDay{Device::isTablet() ? "EEEEdMMMM" : "EEEEdMMMMy", DateStyle::Form::Template};
    // Three days ahead can lie in the next month: on 30 April the check-in is 3 May, which the
    // tablet shows only after turning the page.
    if (Device::isTablet() && checkin.month() != Calendar::today().month()) {
        driver.tap(button("Next month"));
        driver.settle();
    }
    driver.tap(spokenDay(checkin));
    if (!Device::isTablet()) {
        // The phone asks for both ends of the stay and a confirmation; on the tablet the check-in
        // is enough.
        driver.tap(spokenDay(checkin.addDays(2)));
        driver.tap(button("Select these dates"));
    }
    driver.settle();
    driver.tap(button("1 room, 2 adults"));
    expectSpoken("Rooms and guests");
    // One step up from the 2 adults on the button makes the 3 that are checked below.
    driver.find({QAccessible::Slider, "Adults"}).increase();
    driver.tap(button("Apply"));
    EXPECT_EQ(Resvana::currentResvana()->checkin(), checkin);
    EXPECT_EQ(Resvana::currentResvana()->searchOptions()->guestInfo().adultsCount(), 3);
    driver.waitFor(button("Show")).tap();
    const HotelResults &results = HotelResults::instance();
    driver.waitUntil([&] { return !results.primaryRelevant().empty() && !results.isLoading(); });
    driver.settle();
    expectSpoken("Lisbon, Heading");

    const size_t total = results.allRelevant().size();
    driver.tap(button("4 stars"));
    driver.settle();
    // Kept as the measure for the filters that follow, which must narrow the list further.
    const size_t withFourStars = results.allRelevant().size();
    EXPECT_LT(withFourStars, total);
    driver.tap(button("Filter (1)"));
    expectSpoken("Filters");
    driver.tap(button("Breakfast included"));
    if (GetParam().input == Driver::Input::Keyboard) {
        // Leaves the button and returns to it. A change of selection isn't spoken by itself; only
        // the new focus reads the name together with "selected".
        driver.press(Qt::Key_Tab);
        driver.press(Qt::Key_Backtab);
        expectSpoken("Breakfast included, Button, selected");
    }
    driver.find("Longest distance").decrease();
    expectSpoken("7.0 km");
    driver.tap(button("Done"));
    driver.settle();
    expectSpoken("Lisbon, Heading");
    EXPECT_LT(results.allRelevant().size(), withFourStars);

    // On the tablet, the pass for index also opens index + 1, so at least three results have to be
    // left after filtering; otherwise at() throws.
    for (const size_t index : {0, 1}) {
        const QString name = results.allRelevant().at(index)->localizedName();
        driver.tap({QAccessible::ListItem, name});
        // The rooms load after the page has opened, and its texts are complete only with them.
        driver.waitUntil([] { return !Resvana::currentResvana()->hotel()->rooms().empty(); });
        driver.settle();
        expectSpoken(name + ", Heading");
        if (Device::isTablet())
            openOtherResult(results.allRelevant().at(index + 1)->localizedName());
        goBack();
        expectSpoken("Lisbon, Heading");
    }

    driver.tap({QAccessible::ListItem, results.allRelevant().front()->localizedName()});
    // The phone has the rooms on a screen of their own; on the tablet they follow on the page of
    // the property.
    if (!Device::isTablet())
        driver.waitFor(button("Select rooms")).tap();
    driver.waitFor(button("Add a room"));
    driver.settle();
    driver.tap(button("Add a room"));
    // The texts are joined by line breaks, so the leading one demands a text that begins with "1
    // (€", the number of rooms and their price, after an earlier text.
    if (GetParam().input == Driver::Input::Keyboard)
        expectSpoken("\n1 (€");
}

TEST_P(TripWithoutPointerTests, SignsInAndOut)
{
    start();
    openFromMenu(Device::isTablet() ? "Sign in" : "Sign in or register");
    driver.tap(button("Sign in with email"));
    driver.find(field("Email address")).type("member@example.com");
    driver.find(field("Password")).type("wrong");
    driver.press(Qt::Key_Return);
    driver.waitFor("The email address or password is incorrect.");
    driver.settle();
    expectSpoken("The email address or password is incorrect.");
    driver.tap(button("OK"));
    // Only the password is typed again; the address from the first attempt has to be still in its
    // field.
    driver.find(field("Password")).type(demoPassword());
    driver.press(Qt::Key_Return);
    driver.waitUntil([] { return account().isAuthenticated(); });
    driver.settle();
    const QString name = account().userProfile()->displayName();
    // The name may already be in view after the sign-in. Opening the menu is needed only if it
    // isn't.
    if (!driver.sees(name))
        driver.tap(button(Device::isTablet() ? "Account" : "Menu"));
    driver.tap(name);
    if (!Device::isTablet())
        driver.tap("My profile");
    driver.tap(button("Sign out"));
    expectSpoken("Your reservations and lists stay in your account");
    driver.tap(button("Continue"));
    driver.settle();
    EXPECT_FALSE(account().isAuthenticated());
}

TEST_P(TripWithoutPointerTests, OpensSavedProperty)
{
    start("member@example.com");
    driver.tap(button(Device::isTablet() ? "Account" : "Menu"));
    driver.settle();
    if (Device::isTablet())
        expectSpoken("Account, Heading");
    driver.tap("My lists");
    driver.settle();
    expectSpoken("My lists, Heading");
    driver.waitFor("Summer trip").tap();
    // This note belongs to the contents of the list, so its appearance shows that the properties
    // can be tapped.
    driver.waitFor("Ask for a room at the back");
    // Takes the last property of the last list, so "Summer trip" has to be the last one of the
    // account.
    const QString name = WishListService::instance()->wishlists().last()->hotels().back()->localizedName();
    driver.tap(name);
    driver.waitFor(heading(name));
}

TEST_P(TripWithoutPointerTests, WritesToPropertyAndReadsItsAnswer)
{
    // Both names are set, so that the test needn't know its device; tagForDevice() below picks the
    // one that applies.
    for (const char *experiment : {"pb_enable_p2g_iphone", "pb_enable_p2g_ipad"})
        servers().world().experiments[experiment] = 1;
    launch();
    signIn("plain@example.com");
    // The first run only signs in and waits until the variant has arrived. The run that is tested
    // starts afterwards with both in place, which is why start() gets no address.
    driver.waitUntil([] { return trackVariant(tagForDevice("pb_enable_p2g")) == 1; });
    quit();
    // The reservation's number also identifies its conversation, on the servers as well as in the
    // view model below.
    const QString number = control("addReservation", {{"email", "plain@example.com"}})["bn"].toString();
    control("writeAsProperty", {{"bn", number}, {"text", "Can we prepare anything?"}});
    control("answerAutomatically", {{"seconds", 0.05}});
    start();
    driver.waitFor(button("Messages")).tap();
    driver.waitFor({QAccessible::ListItem, "New message"}).tap();
    driver.waitFor("Can we prepare anything?");
    driver.settle();
    const auto thread = P2GMessageThreadsViewModel::sharedModel().messageThreadViewModelForThreadWithIdentifier(number);
    const int count = thread->count();
    expectSpoken(thread->thread()->hotelName + ", Heading");
    driver.waitFor(button("Write a message")).tap();
    driver.type("A quiet room, please");
    driver.tap(button("Send"));
    // The test's own message and the automatic answer make two: from 1 message the count must
    // reach 3. Sending must have ended too, before the last remote message is compared with what
    // was spoken.
    driver.waitUntil([&] { return thread->count() >= count + 2 && !thread->isSendingMessages(); });
    driver.settle();
    expectSpoken(thread->lastRemoteMessage()->text);
}

TEST_P(TripWithoutPointerTests, FirstConversationOfNewStayBeginsWithItsProperty)
{
    for (const char *experiment : {"pb_enable_p2g_iphone", "pb_enable_p2g_ipad"})
        servers().world().experiments[experiment] = 1;
    start("plain@example.com");
    driver.waitUntil([] { return trackVariant(tagForDevice("pb_enable_p2g")) == 1; });
    bool isInboxLoaded = false;
    // The inbox is loaded before the reservation exists. It therefore can't contain its
    // conversation, which the negative index below confirms.
    P2GMessageThreadsViewModel::sharedModel().refreshThreads([&](bool, const Error &) { isInboxLoaded = true; });
    driver.waitUntil([&] { return isInboxLoaded; });
    const QVariantMap stay = control("addReservation", {{"email", "plain@example.com"}});
    resvana->open(
        QString("resvana://confirmation?bn=%1&pincode=%2").arg(stay["bn"].toString(), stay["pincode"].toString()));
    driver.waitFor("Reservation confirmation");
    driver.waitFor(button("Message the property"));
    driver.settle();
    EXPECT_LT(P2GMessageThreadsViewModel::sharedModel().indexOfThreadWithIdentifier(stay["bn"].toString()), 0);
    driver.tap(button("Message the property"));
    driver.waitFor("Check-in Time");
    driver.settle();
    // One text for both, so the heading must come directly before the loading message.
    expectSpoken("Ostello L'Ulivo Trastevere, Heading\nLoading messages…");
}

TEST_P(TripWithoutPointerTests, MovesAndCancelsStay)
{
    const QDate checkin{2027, 1, 4};
    // The stay begins on 4 January 2027, so today becomes 15 December 2026. It is set before the
    // reservation is made and the application starts.
    setToday(checkin.addDays(-20)); // on other days, rooms can be sold out after the check-in
    const QVariantMap stay =
        control("addReservation", {{"email", "plain@example.com"}, {"values", QVariantMap{{"checkin", checkin}}}});
    start("plain@example.com");
    resvana->open(QString("resvana://manage?bn=%1&pincode=%2").arg(stay["bn"].toString(), stay["pincode"].toString()));
    driver.waitFor(heading("Manage reservation"));
    // These steps use the same driver, so they too are bound to the input under test.
    ManagingSteps managing(driver);
    managing.chooseLaterCheckin(1);
    managing.confirmNewDates();
    expectSpoken("Your dates have been changed");
    managing.askToCancel();
    managing.confirmCancellation();
    expectSpoken("Your reservation is cancelled");
}

TEST_P(TripWithoutPointerTests, ReviewsStayWithScoresTextAndPhoto)
{
    // Must exist before the picker opens; the phone's part of the test chooses it by this name.
    savePicture("Room 12");
    // Replaces the whole map, so no other experiment is set in this test.
    servers().world().experiments = {{"ugc_single_review_screen_photos", 1}, {"ugc_review_list_photos", 1}};
    start("plain@example.com");
    openFromMenu("My reviews");
    driver.waitFor("Write a review").tap();
    driver.settle();
    // The tablet has scores and text on one page and ends here, without a photo; the phone asks
    // one question after the other.
    if (Device::isTablet()) {
        driver.waitFor(button("Send review"));
        driver.settle();
        expectSpoken("My reviews");
        driver.tap("Staff: 10");
        driver.findAll(field()).front().type("We loved the garden");
        driver.tap(button("Send review"));
        driver.waitFor("Being checked");
        driver.settle();
        return;
    }
    expectSpoken("Write a review, Heading\nHow were the facilities?");
    // Six questions get the same answer. After the first one, the next question must be read out
    // without a further step.
    for (int question = 0; question < 6; ++question) {
        driver.tap("Great");
        driver.settle();
        if (question == 0)
            expectSpoken("How comfortable was it?");
    }
    driver.find(field("What did you like?")).type("We loved the garden");
    driver.tap("Room");
    driver.waitFor("Room 12").tap();
    driver.waitFor(button("Choose"));
    driver.settle();
    driver.tap(button("Choose"));
    // The choice leads back to the form, where the picture's subject has to be selected. sees() is
    // asked first, so find() runs only once the text is there.
    driver.waitUntil([&] { return driver.sees("Room") && driver.find("Room").isSelected(); });
    driver.tap(button("Purpose of your trip"));
    driver.tap("Leisure");
    driver.tap(button("Who did you travel with?"));
    driver.tap("Young couple");
    driver.tap(button("Submit"));
    driver.waitFor("Being checked");
    driver.settle();
}

TEST_P(TripWithoutPointerTests, DiscoversDestination)
{
    start();
    if (Device::isTablet()) {
        driver.tap(button("London"));
        driver.waitUntil([] { return HotelResults::instance().hasAnyResults(); });
        driver.settle();
        expectSpoken("London, Heading");
        // Home and End are keys, so this part makes sense for the keyboard only.
        if (GetParam().input == Driver::Input::Keyboard)
            expectEndsOfResults();
        return;
    }
    openFromMenu("Explore");
    driver.waitFor("What do you feel like?");
    driver.settle();
    expectSpoken("Explore, Heading");
    driver.tap("Beaches");
    driver.waitFor("Cheapest");
    driver.settle();
    expectSpoken("Beaches, Heading");
    driver.tap("Cheapest");
    driver.settle();
    const Control first = driver.find({QAccessible::ListItem, "travellers recommend"});
    // Read before the tap, because the row may be gone once the next screen is open.
    const QString name = first.name();
    first.tap();
    driver.waitFor(button("Search"));
    driver.settle();
    // The row's name begins with its destination, which the tap must have made the destination of
    // the search.
    EXPECT_TRUE(name.startsWith(Resvana::currentResvana()->destination()->string())) << qPrintable(name);
}

TEST_P(TripWithoutPointerTests, DownloadsAndReadsCityGuide)
{
    start("three@example.com");
    driver.waitUntil([] { return !GuideStays::instance()->unlockedCityGuides().empty(); });
    // A copy, so it stays valid if the stays are loaded again during the download.
    const GuideStay stay = GuideStays::instance()->unlockedCityGuides().front();
    // The files have to be on the servers before the download is tapped.
    makeGuideFiles(servers().world(), stay.guideCityUFI);
    openFromMenu("Your travel guides");
    const QString &city = stay.guideCityName;
    // The phone lists the cities first; the tablet offers the download without this step.
    if (!Device::isTablet())
        driver.waitFor(city).tap();
    driver.waitFor(button("Download"));
    driver.settle();
    driver.tap(button("Download"));
    if (Device::isTablet()) {
        driver.waitFor(button("Remove"));
        driver.settle();
        QStringList spoken;
        driver.waitUntil([&] {
            // take() empties the recorder at every poll, so the texts are gathered here. Otherwise
            // the message about the download could be lost before it is checked.
            spoken += spoken_.take();
            // On a list, contains() compares whole texts, so this isn't satisfied by a part of a
            // longer one.
            return spoken.contains(city + ", Open the guide");
        });
        EXPECT_TRUE(spoken.contains("Downloading " + city)) << qPrintable(spoken.join('\n'));
        driver.tap(city);
        driver.waitFor("About the city");
    } else {
        driver.waitFor("The map works offline");
        driver.settle();
        if (GetParam().input == Driver::Input::Keyboard)
            expectSpoken("Downloading the map…\nThe map works offline");
    }
    driver.settle();
    for (const char *part : {"Sights", "City secrets"}) {
        driver.tap(part);
        driver.settle();
        EXPECT_FALSE(driver.sees("About the city")) << part;
        expectSpoken(part);
        // The button is named "Back" or after the city, depending on whether the title is short
        // enough, so the test looks which one is there.
        goBack(driver.sees(button("Back")) ? "Back" : city);
    }
}

static const Operation devices[] = {{Driver::Input::Keyboard, false},
                                    {Driver::Input::ScreenReader, false},
                                    {Driver::Input::Keyboard, true},
                                    {Driver::Input::ScreenReader, true}};

// Gives each run a readable and unique name, such as "TabletKeyboard", as GoogleTest requires
// names without duplicates.
INSTANTIATE_TEST_SUITE_P(On, TripWithoutPointerTests, testing::ValuesIn(devices), [](const auto &info) {
    return std::string(info.param.isTablet ? "Tablet" : "Phone")
        + (info.param.input == Driver::Input::Keyboard ? "Keyboard" : "ScreenReader");
});
