#include "Core/Confirmation/Contact/TravelPurposeUpdate.h"
#include "Core/Confirmation/Summary/PriceSummary.h"
#include "Core/Confirmation/Summary/ReservedRoom.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Confirmation/Sections/ConfirmationPartsUnderTest.h"
#include "UI/Confirmation/Sections/Guide/ResvanaConfirmationGuideSectionView.h"
#include "UI/Confirmation/Sections/Help/ResvanaConfirmationHelpSectionView.h"
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionView.h"
#include "UI/Confirmation/Sections/Payment/ConfirmationPaymentView.h"
#include "UI/Confirmation/Sections/Property/ResvanaConfirmationHotelDetailSectionView.h"
#include "UI/Confirmation/Sections/RZResvanaConfirmationTopView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationRateShareView.h"
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomsSectionView.h"
#include "UI/Navigation/AppRating.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

namespace {

// Reports that rating is possible, for the test that taps "Rate the app".
struct AvailableRating : AppRating
{
    bool isAvailable() const override { return true; }
};

// Writes down one word per call, so that the joined list shows a wrong target, a wrong order and a
// repeated call alike.
struct RecordedActions : Object, ResvanaConfirmationActionDelegate
{
    void didTapOnSaveToCalendar() override { taps << "calendar"; }
    void didTapOnSaveToLibrary() override { taps << "library"; }
    void didTapOnEmailHotel() override { taps << "hotel"; }
    void didTapOnEmailHotelToFriend() override { taps << "friend"; }
    void didTapOnEmailCuCa() override { taps << "service"; }
    void didTapOnRateApp() override { taps << "rate"; }
    void didTapOnShareApp(UIView &) override { taps << "share"; }
    void didTapOnEmailFeedback() override { taps << "feedback"; }
    void didTapOnMyResvana() override { taps << "manage"; }
    void didTapOnShowDirections(UIView &) override { taps << "directions"; }
    // Same word as above: a test accepts directions in either form.
    void didTapOnShowOfflineDirectionOptions(UIView &) override { taps << "directions"; }
    void didTapOnP2GHotel() override { taps << "message"; }

    QStringList taps;
};

// Offers guide 7 for whatever city is asked, so an id of 7 in downloads can be told from the
// property's own city. Tests set state by hand, as a download here changes nothing by itself.
struct OneGuide : CityGuideStore
{
    std::optional<CityGuideSummary> getCityGuideForUFI(qint64) const override { return CityGuideSummary{7, "Porto"}; }
    CityGuideState validateGuideStateForCity(qint64) const override { return state; }
    void downloadCityGuide(qint64 city) override { downloads << city; }

    CityGuideState state = CityGuideState::Available;
    QList<qint64> downloads;
};

} // namespace

class SectionsTests : public ConfirmationPartsUnderTest
{
protected:
    SectionsTests()
    {
        // Device and window are set before a test builds its sections. A test that needs another
        // width calls useScreen() again before showSections().
        Device::setTablet(true);
        useScreen({768, 2000});
        // Members are initialised before the constructor's body runs, so guides exists here
        // although it is declared at the end of the class.
        PluggedIn<CityGuideStore>::set(guides);
    }

    // Needs a reservation from reserve(), and has to come after changes to it, to the language or
    // to the plugged-in services that the sections should show.
    void showSections()
    {
        const auto resvana = stored();
        show({std::make_shared<RZResvanaConfirmationTopView>(resvana->bookerFirstName, resvana->guest_email,
                                                             resvana->hotel->name),
              std::make_shared<ResvanaConfirmationResvanaInfoSectionView>(*resvana, actions),
              std::make_shared<ResvanaConfirmationHotelDetailSectionView>(*resvana, actions),
              std::make_shared<ResvanaConfirmationGuideSectionView>(*resvana, screen),
              std::make_shared<ResvanaConfirmationRoomsSectionView>(*resvana),
              std::make_shared<ResvanaConfirmationHelpSectionView>(resvana, actions),
              std::make_shared<ResvanaConfirmationRateShareView>(actions)},
             12);
    }

    // Three rooms of one offer for 100, 110 and 120; the second is cancelled.
    void reserveThreeRooms()
    {
        // The first reservation is there to supply a room to copy; the second one, made of three
        // copies, is what the tests use.
        reserve();
        QVariantList rooms;
        for (const int price : {100, 110, 120}) {
            QVariantMap room = roomOnServer(0);
            room["price"] = price;
            if (price == 110)
                room["cancelled"] = 1700000000;
            rooms << room;
        }
        reserve({{"rooms", rooms}, {"comments", "A quiet room, please."}});
    }

    // Starts the requests one after another without waiting for answers. Each finished request
    // adds one Error, which is empty on success, so the size of errors tells how many have ended.
    // The list is captured by reference and must outlive the requests.
    void markTravelPurposes(std::vector<Error> &errors, const std::vector<TravelPurpose> &purposes) const
    {
        for (const TravelPurpose purpose : purposes)
            markTravelPurpose(stored(), purpose, [&errors](const Error &error) { errors.push_back(error); });
    }
    // The request is sent again when the clock advances.
    static void dropFirstTravelPurpose()
    {
        // One use of the fault drops just the next such call; when it is sent again it gets
        // through.
        injectFault({{"fault", "drop"}, {"calls", "mobile.updateReservationTravelPurpose"}, {"times", 1}});
    }

    const std::shared_ptr<RecordedActions> actions = std::make_shared<RecordedActions>();
    const std::shared_ptr<OneGuide> guides = std::make_shared<OneGuide>();
};

TEST_F(SectionsTests, ForwardsEachButtonToDelegate)
{
    // Has to be plugged in before the sections are built, or the rating button would depend on the
    // default service.
    PluggedIn<AppRating>::set(std::make_shared<AvailableRating>());
    reserve();
    stored()->hotel->email = "desk@hotel.example";
    showSections();
    // The order of the names matches the order of the words expected below.
    for (const char *name : {"Add to calendar", "Save as a picture", "Get directions", "Email the property",
                             "Email these details to a friend", "Manage reservation",
                             "Write to us: care@resvana.example", "Rate the app", "Share the app", "Send us feedback"})
        driver.tap(button(name));
    EXPECT_EQ(actions->taps.join(' '), "calendar library directions hotel friend manage service rate share feedback");
}

TEST_F(SectionsTests, OffersNeitherCalendarNorManagingForPastStay)
{
    reserve({{"checkin", Calendar::today().addDays(-30)}});
    showSections();
    EXPECT_FALSE(driver.sees(button("Add to calendar")));
    EXPECT_FALSE(driver.sees(button("Manage reservation")));
}

TEST_F(SectionsTests, CancelledStayOffersNoGuide)
{
    reserve();
    EXPECT_TRUE(ResvanaConfirmationGuideSectionView::isShownFor(*stored()));
    stored()->cancelled = true;
    EXPECT_FALSE(ResvanaConfirmationGuideSectionView::isShownFor(*stored()));
}

TEST_F(SectionsTests, CancelledStayMentionsNeitherPaymentNorArrival)
{
    reserve();
    const auto resvana = stored();
    // A card requirement without managed payment leaves the guarantee as the one thing to show,
    // and a cancelled stay no longer has it.
    resvana->hotel->ccRequired = true;
    resvana->resvanaManagedPayment.reset();
    EXPECT_TRUE(ConfirmationPaymentView::isShownFor(*resvana));
    resvana->cancelled = true;
    EXPECT_FALSE(ConfirmationPaymentView::isShownFor(*resvana));

    // A payment already made stays visible after cancellation, while the sentence about a
    // guarantee and a later rest does not. The reference points into the reservation, so the
    // fields set here are what the sections read.
    auto &payment = resvana->resvanaManagedPayment.emplace(QVariantMap());
    payment.paymentAmountPaidPretty = "€45";
    payment.paymentMethod = "Visa";
    showSections();
    Driver::saveScreenshot("confirmation-sections-cancelled");
    EXPECT_TRUE(driver.sees("Paid with Visa"));
    EXPECT_FALSE(driver.sees("Your reservation is guaranteed. The rest is due later."));
    EXPECT_FALSE(driver.sees(button("Save as a picture")));
}

TEST_F(SectionsTests, MarksAndPricesCancelledRoomOnItsOwn)
{
    reserveThreeRooms();
    const PriceSummary summary(*stored());
    const CurrencyCode currency = stored()->roomBlocks().front()->currencyCode;
    // Three rooms give two lines: the cancelled one for 110 comes first on its own, and the other
    // two are joined as 100 + 120 = 220.
    ASSERT_EQ(summary.rooms.size(), 2u);
    EXPECT_EQ(roomsWithCharges(*stored()), 2);
    EXPECT_TRUE(summary.rooms[0].title.startsWith("Cancelled 1x "));
    EXPECT_EQ(summary.rooms[0].price, formatPriceWithDigits(currency, 0, 110));
    EXPECT_TRUE(summary.rooms[1].title.startsWith("2x "));
    EXPECT_EQ(summary.rooms[1].price, formatPriceWithDigits(currency, 0, 220));

    // This is a copy, so doubling the amount below leaves the stored reservation as it was.
    std::vector<PriceExtraCharge> charges = stored()->roomBlocks().front()->incrementalPrice.front().extraCharges;
    const auto tax = std::ranges::find(charges, PriceExtraCharge::PriceMode::PerNight, &PriceExtraCharge::priceMode);
    ASSERT_NE(tax, charges.end());
    // Two rooms are still charged, so the summary has to state the nightly charge of one room
    // times two; the cancelled room adds nothing.
    tax->baseAmount *= 2;
    EXPECT_TRUE(summary.charges.contains(tax->localizedDescriptionInBrackets()))
        << qPrintable(summary.charges.join('\n'));

    // Both variants of the experiment have to give the same result. Unlike the summary,
    // reservedRooms() keeps the order of the reservation, so the cancelled room is in the middle
    // and the last has its own price of 120, not a share of 220.
    for (const int variant : {0, 1}) {
        const ExperimentVariant source("pbss_confirmation_room_policy_fix_ipad", variant);
        const auto rooms = reservedRooms(*stored());
        ASSERT_EQ(rooms.size(), 3u);
        EXPECT_EQ((std::array{rooms[0].isCancelled, rooms[1].isCancelled, rooms[2].isCancelled}),
                  (std::array{false, true, false}));
        EXPECT_EQ(rooms[2].price, 120);
    }
}

TEST_F(SectionsTests, ShowsDecimalsOfExtraAndOfItsTotal)
{
    // Reserved once to obtain a room from the server, then again with extras added to that room.
    reserve({{"nights", 2}});
    QVariantMap room = roomOnServer(0);
    room["addons"] = "3:13;4:69.5";
    reserve({{"nights", 2}, {"rooms", QVariantList{room}}});
    const CurrencyCode currency = stored()->roomBlocks().front()->currencyCode;
    const std::vector<PriceSummary::AddonLine> lines = PriceSummary(*stored()).addons;
    ASSERT_EQ(lines.size(), 2u);
    // Unit price and total: 13 is 2 x 6.5 and 69.5 is 2 x 34.75. Without decimals both the formula
    // and the total would be rounded.
    const std::pair<double, double> prices[] = {{6.5, 13}, {34.75, 69.5}};
    for (size_t index = 0; index < 2; ++index) {
        const auto [unit, total] = prices[index];
        EXPECT_TRUE(lines[index].formula.endsWith(" x " + formatPriceWithDigits(currency, 2, unit) + ')'));
        EXPECT_EQ(lines[index].price, formatPriceWithDigits(currency, 2, total));
    }
}

TEST_F(SectionsTests, ExpandingMovesLaterSectionsAndCollapsingRestoresThem)
{
    reserveThreeRooms();
    showSections();
    Driver::saveScreenshot("confirmation-sections");
    // Looks the heading up anew at each call, because its frame changes when a section above it
    // unfolds.
    const auto helpTop = [&] { return driver.find(heading("NEED HELP?")).frame().top(); };
    const double collapsed = helpTop();
    // Gives an empty name if no room is listed, in which case the tap below finds no such button.
    const QString room = driver.names().filter("Room 1: ").value(0);
    EXPECT_FALSE(driver.sees("Guest:"));

    // Unfolds the room and then the policies, folding the first before the second, so both are
    // measured from the same start. Guest details belong to the room alone, and after folding the
    // heading has to return to exactly its old place.
    for (const QString &name : {room, QString("Policies")}) {
        driver.tap(button(name));
        EXPECT_GT(helpTop(), collapsed + 100);
        EXPECT_EQ(driver.sees("Guest:"), name == room);
        Driver::saveScreenshot(name == room ? "confirmation-sections-room" : "confirmation-sections-policies");
        driver.tap(button(name));
        EXPECT_EQ(helpTop(), collapsed);
    }
}

TEST_F(SectionsTests, NarrowSectionHasPricesAboveDates)
{
    useScreen({540, 2300});
    // The language is set before the sections are built, which also tries the narrow layout from
    // right to left.
    speak("ar");
    reserveThreeRooms();
    showSections();
    Driver::saveScreenshot("confirmation-sections-compact");
    // Total above calendar button means that the two parts are stacked here rather than placed
    // side by side.
    EXPECT_LT(driver.find(PriceSummary(*stored()).total).frame().bottom(),
              driver.find(button("إضافة إلى التقويم")).frame().top());
    EXPECT_EQ(driver.findAll(stored()->hotel->name).size(), 1u);
}

TEST_F(SectionsTests, ChangesTravelPurposeOnlyWhenServerAgrees)
{
    reserve({{"refuses_changes", true}, {"travel_purpose", ""}});
    showSections();
    driver.tap(button("Mark as business or leisure"));
    // Closing the sheet without a choice must leave the button usable; settling lets the sheet go
    // before the next tap.
    driver.tap(QPointF(5, 30)); // outside the sheet
    driver.settle();

    driver.tap(button("Mark as business or leisure"));
    driver.tap(button("Leisure trip"));
    driver.waitFor("We couldn't mark your stay at " + stored()->hotel->name + " as “Leisure trip”. Please try again.");
    driver.tap(button("OK"));
    // A refusal leaves the stored purpose untouched, so the section and the server still agree.
    EXPECT_EQ(stored()->travelPurpose, TravelPurpose::NotGiven);

    changeOnServer({{"refuses_changes", false}});
    // Even with this fault on the call, the choice has to end up both in the stored reservation
    // and on the server.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.updateReservationTravelPurpose"}});
    driver.tap(button("Mark as business or leisure"));
    driver.tap(button("Business trip"));
    driver.waitUntil([&] { return stored()->travelPurpose == TravelPurpose::Business; });
    EXPECT_TRUE(driver.sees(button("Business trip")));
    EXPECT_EQ(onServer()["travel_purpose"], "business");
}

TEST_F(SectionsTests, TravelPurposeIsMarkedAlthoughItsSectionWasReplaced)
{
    for (const bool isRefused : {false, true}) {
        reserve({{"travel_purpose", ""}, {"refuses_changes", isRefused}});
        auto section = std::make_shared<ResvanaConfirmationHelpSectionView>(stored(), actions);
        show({section});
        driver.tap(button("Mark as business or leisure"));
        // Drops the test's own reference and takes the section out of the column while the sheet
        // is still open. The choice made next must therefore not rely on the section, either to
        // store the purpose or to report a refusal.
        std::exchange(section, nullptr)->removeFromSuperview();
        driver.tap(button("Leisure trip"));
        if (isRefused) {
            driver.waitFor("We couldn't mark your stay");
        } else {
            driver.waitUntil([this] { return stored()->travelPurpose == TravelPurpose::Leisure; });
            EXPECT_EQ(onServer()["travel_purpose"], "leisure");
        }
    }
}

TEST_F(SectionsTests, LastTravelPurposeIsKeptWhenEarlierRequestIsSentAgain)
{
    reserve({{"travel_purpose", ""}});
    // Set before the requests start, so that it hits Business. Sent again later, Business could
    // overwrite Leisure if the two weren't kept in order.
    dropFirstTravelPurpose();
    std::vector<Error> errors;
    markTravelPurposes(errors, {TravelPurpose::Business, TravelPurpose::Leisure});
    driver.waitUntil([&] { return errors.size() == 2; });
    // Default errors are empty, so both requests succeeded, the repeated one included.
    EXPECT_EQ(errors, std::vector<Error>(2));
    EXPECT_EQ(stored()->travelPurpose, TravelPurpose::Leisure);
    EXPECT_EQ(onServer()["travel_purpose"], "leisure");
}

TEST_F(SectionsTests, WaitingTravelPurposeDelaysNoOtherStayAndEndsWithSession)
{
    reserve({{"travel_purpose", ""}});
    dropFirstTravelPurpose();
    std::vector<Error> errors, errorsOfOther;
    markTravelPurposes(errors, {TravelPurpose::Business, TravelPurpose::Leisure});
    // Once the fault is used up, Business has been dropped and waits to be sent again, with
    // Leisure waiting behind it.
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    // From here stored() is the second stay. Its request has to finish while both of the first
    // stay are still open, so waiting is kept per reservation.
    reserve({{"travel_purpose", ""}});
    markTravelPurposes(errorsOfOther, {TravelPurpose::Business});
    ASSERT_TRUE(waitFor([&] { return !errorsOfOther.empty(); }));
    EXPECT_EQ(errorsOfOther, std::vector<Error>(1));
    EXPECT_TRUE(errors.empty());

    // Signing in to another account ends the session the first two requests belong to. Both have
    // to finish with an error rather than stay open, and just one of them with the signed-out
    // error.
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    driver.waitUntil([&] { return errors.size() == 2; });
    EXPECT_TRUE(errors[0] && errors[1]);
    EXPECT_EQ(std::ranges::count(errors, resvanaCloudError(ResvanaCloudSignedOut)), 1) << "the waiting one isn't sent";
}

TEST_F(SectionsTests, DownloadsGuideOnceAndOpensItWhenStored)
{
    qint64 opened = 0;
    const Subscription route = provideRoute<CityGuideRoute>([&](UIViewController &, const CityGuideRoute &guide) {
        opened = guide.cityUFI;
        return true;
    });
    reserve();
    showSections();
    driver.tap(button("Get the free guide"));
    // Without Wi-Fi the first tap merely asks; the download starts after "Download" is confirmed.
    EXPECT_TRUE(guides->downloads.isEmpty()); // not on Wi-Fi
    driver.tap(button("Download"));
    guides->state = CityGuideState::Downloading;
    // A tap while the guide is loading must not start a second download, so the list still holds a
    // single 7.
    driver.tap("Your stay comes with a free guide to Porto.");
    EXPECT_EQ(guides->downloads, QList<qint64>{7}); // the guide's city, of which the property's can be a suburb

    guides->state = CityGuideState::Stored;
    // Changing the state alone tells the section nothing; this notification makes it read the
    // state again and offer to open the guide.
    NotificationCenter::post(kNFCityGuidesReloaded);
    driver.tap(button("Open the guide"));
    EXPECT_EQ(opened, 7);
}

TEST_F(SectionsTests, ShowsGuaranteeOrManagedPaymentInEitherForm)
{
    reserve();
    const auto card = stored();
    card->resvanaManagedPayment.reset();
    // A copy, so the payment added to it leaves card with nothing but its guarantee.
    RZCompletedResvana paid = *card;
    auto &payment = paid.resvanaManagedPayment.emplace(QVariantMap());
    payment.isFullyPaid = true;
    payment.paymentAmountPaidPretty = "€300";
    payment.paymentMethod = "Visa";

    // Built before the experiment starts, while the second view of the same payment is built
    // during it. The form is settled on construction, so both appear side by side.
    const auto scheduleForm = std::make_shared<ConfirmationPaymentView>(paid);
    const ExperimentVariant details("rmp_properties_payment_schedule_clarity_ipad", 1);
    show({scheduleForm, std::make_shared<ConfirmationPaymentView>(paid),
          std::make_shared<ConfirmationPaymentView>(*card)});
    EXPECT_EQ(driver.names(),
              (QStringList{"€300", "Paid with Visa", "Your stay is paid in full.", "€300 paid with Visa",
                           "Your card guarantees this reservation."}));
}
