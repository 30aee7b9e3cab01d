#include "Core/Confirmation/Details/ConfirmedRooms.h"
#include "Core/Confirmation/Details/PrintedConfirmation.h"
#include "Core/Confirmation/Details/StayCalendarEvent.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Trips/PriceOrStatus.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

namespace {

struct OfferKind
{
    const char *name;
    bool (*isWanted)(const WorldProperty &property, const WorldOffer &offer);
    const char *formText;         // on the step with the card; null where no card is asked for
    const char *confirmationText; // null where the confirmation has no section about the payment
    int daysAhead = 40;
    int rooms = 1;
    bool isMember = false, hasExtraBed = false;
    const char *userCurrency = "EUR";
    const char *city = "Salzburg";
};

void PrintTo(const OfferKind &kind, std::ostream *out)
{
    *out << kind.name;
}

bool takesCVC(const WorldProperty &property)
{
    return requiresCVC(property, CreditCardType::Visa) && !property.isHome();
}

bool isPaidAtProperty(const WorldProperty &property, const WorldOffer &offer)
{
    return takesCVC(property) && !takesDirectPayment(property) && offer.refundableUntil;
}

bool isPaidWhenReserving(const WorldProperty &property, const WorldOffer &offer)
{
    return takesCVC(property) && !takesDirectPayment(property) && !offer.refundableUntil;
}

const char *const noDeposit = "There is no deposit";
const char *const guaranteed = "Your card guarantees this reservation";
const char *const charged = "The total price is charged to your card";

const OfferKind kinds[] = {
    {"RefundableRoomOnly",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return isPaidAtProperty(property, offer) && offer.meals == WorldMeals::None;
     },
     noDeposit, guaranteed},
    {"RefundableWithBreakfastAndExtraBed",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return isPaidAtProperty(property, offer) && offer.meals == WorldMeals::Breakfast
             && std::ranges::count(addonsOf(offer, property), OfferAddon::ExtraBed, &OfferAddon::type);
     },
     noDeposit, guaranteed, 40, 1, false, true},
    {"NonRefundableInAnotherCurrency", isPaidWhenReserving, charged, charged, 40, 1, false, false, "GBP"},
    {"SeveralNonRefundableRooms", isPaidWhenReserving, charged, charged, 40, 3},
    {"DirectPaymentOfTotal",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return takesDirectPayment(property) && !offer.refundableUntil;
     },
     charged, "Your stay is paid in full"},
    {"DirectPaymentInParts",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return takesDirectPayment(property) && offer.refundableUntil.has_value();
     },
     "Payment schedule", "The rest is due later"},
    {"NoCardTonight",
     [](const WorldProperty &property, const WorldOffer &) {
         return !property.isHome() && needsNoCard(property, {Calendar::today(), 1}, 0);
     },
     nullptr, "You pay the total to the property", 0},
    {"HomeWithoutCard", [](const WorldProperty &property, const WorldOffer &) { return property.isHome(); }, nullptr,
     nullptr},
    {"MemberDiscount",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return isPaidAtProperty(property, offer) && offer.isMemberDeal();
     },
     noDeposit, guaranteed, 40, 1, true},
    {"Deal",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return isPaidWhenReserving(property, offer) && offer.deal != WorldDeal::None;
     },
     charged, charged},
    {"HalfBoardInResort",
     [](const WorldProperty &property, const WorldOffer &offer) {
         return isPaidAtProperty(property, offer) && offer.meals == WorldMeals::HalfBoard;
     },
     noDeposit, guaranteed, 40, 1, false, false, "EUR", "Barcelona"},
};

QString textOf(const RZRoomBlock &room, HotelPolicyType type)
{
    const HotelPolicy *policy = room.policyForType(type);
    return policy ? policy->text : QString();
}

} // namespace

class OfferKindsTests : public ReservingJourney, public testing::WithParamInterface<OfferKind>
{
protected:
    OfferKindsTests()
    {
        launch();
        CurrencyManager::instance()->setCurrency(CurrencyCode(kind.userCurrency));
    }

    void openOffer()
    {
        stay().setCheckin(Calendar::today().addDays(kind.daysAhead));
        searchFor(kind.city);
        World &world = servers().world();
        WorldStay days = worldStay();
        days.isForMember = kind.isMember;
        for (const auto &hotel : HotelResults::instance().primaryRelevant()) {
            const WorldProperty &property = *world.property(hotel->hotel_id);
            const std::vector<WorldOffer> offers = RoomInventory(world).offers(property, days);
            const auto offer = std::ranges::find_if(offers, [&](const WorldOffer &each) {
                return each.left >= kind.rooms && each.room.persons >= 2 && kind.isWanted(property, each);
            });
            if (hotel->soldout || offer == offers.end())
                continue;
            const double listed = minPriceAmount(*hotel);
            open(*currentlyVisibleViewController(), HotelRoute{.hotel = hotel, .reason = "show_hotel"});
            driver.settle();
            driver.waitFor(button("Select rooms"));
            EXPECT_EQ(minPriceAmount(*stay().hotel()), listed);
            EXPECT_TRUE(driver.sees(formatPriceConverted(hotel->currencyCode, listed)));
            driver.tap(button("Select rooms"));
            driver.waitUntil([&] { return roomBlockWithId(*stay().hotel(), blockId(*offer)) != nullptr; });
            driver.wait(1);
            room = roomBlockWithId(*stay().hotel(), blockId(*offer));
            EXPECT_EQ(room->basePrice(), offer->price);
            return;
        }
        FAIL() << "No result has such an offer.";
    }

    void chooseRooms()
    {
        stay().setBookedCount(kind.rooms, *room);
        if (kind.hasExtraBed)
            stay().activateAddonWithId(room->addonForType(RoomAddon::extraBed)->ID, *room, 0);
        EXPECT_EQ(totalAddonsPrice(stay()) > 0, kind.hasExtraBed);
        driver.settle();
        openForm();
        total = totalPriceValue(stay());
    }

    void fillInForm()
    {
        if (!kind.isMember)
            typeContactDetails();
        if (!kind.formText) {
            EXPECT_FALSE(shouldBookWithCCDetails(*stay().hotel()));
            confirm();
            driver.tap(button("Yes"));
            return;
        }
        goToStepTwo();
        screenshot(QString("offers, %1, card").arg(kind.name));
        EXPECT_TRUE(driver.sees(kind.formText));
        if (!kind.isMember) {
            typeVisaCard();
            confirm();
            return;
        }
        confirm();
        dismissAlert("The security code has");
        typeAndReturn(QString(stay().creditCard->type->numberOfCVCDigits(), '7'));
        confirm();
    }

    // The application replaces its own record by the server's.
    std::shared_ptr<RZCompletedResvana> waitForDownloadedReservation()
    {
        driver.waitFor(heading("Reservation confirmation"));
        std::shared_ptr<RZCompletedResvana> reservation;
        driver.waitUntil([&] {
            for (const auto &each : AggregateResvanaCloud::instance()->resvanas()) {
                if (!each->roomReservations.empty() && each->hotel->hotel_id == hotelID
                    && each->checkin == Calendar::today().addDays(kind.daysAhead))
                    reservation = each;
            }
            return reservation != nullptr;
        });
        return reservation;
    }

    const OfferKind &kind = GetParam();
    std::shared_ptr<const RZRoomBlock> room;
    int hotelID = 0;
    double total = 0; // in the form
};

TEST_P(OfferKindsTests, ShowsSameAmountsAndConditionsOnEveryScreen)
{
    if (kind.isMember)
        signIn("member@example.com");
    ASSERT_NO_FATAL_FAILURE(openOffer());
    hotelID = stay().hotel()->hotel_id;
    const CurrencyCode currency = stay().hotel()->currencyCode;
    const QString meals = textOf(*room, HotelPolicyType::MealPlan), prepayment = textOf(*room, HotelPolicyType::Prepay);
    chooseRooms();
    fillInForm();

    const auto reservation = waitForDownloadedReservation();
    const QString amount = formatPriceWithDigits(currency, 0, total), converted = formatPriceConverted(currency, total);
    EXPECT_NEAR(totalPrice(*reservation), total, 0.005);
    const RZRoomBlock &reserved = *reservation->roomBlocks().front();
    EXPECT_EQ(textOf(reserved, HotelPolicyType::MealPlan), meals);
    EXPECT_EQ(textOf(reserved, HotelPolicyType::Prepay), prepayment);
    double sum = 0;
    for (const ConfirmedRooms &rooms : confirmedRooms(*reservation))
        sum += rooms.total.value_or(0);
    for (const BookedRoomAddon &addon : reserved.bookedRoomAddons)
        sum += addon.totalPrice;
    EXPECT_NEAR(sum, total, 0.005);

    resizeWindow({driver.window()->bounds().width(), 4200});
    screenshot(QString("offers, %1, confirmation").arg(kind.name));
    EXPECT_TRUE(driver.sees(amount));
    EXPECT_TRUE(driver.sees(meals));
    if (kind.confirmationText)
        EXPECT_TRUE(driver.sees(kind.confirmationText));
    for (const char *other : {guaranteed, charged, "paid in full"})
        EXPECT_EQ(driver.sees(other), kind.confirmationText && QString(kind.confirmationText).contains(other)) << other;

    const QString printed = printedConfirmationHtml(*reservation);
    EXPECT_TRUE(printed.contains(amount.toHtmlEscaped()));
    EXPECT_TRUE(printed.contains(meals.toHtmlEscaped()));
    EXPECT_EQ(printed.contains("Extra bed"), kind.hasExtraBed);
    EXPECT_TRUE(calendarEventForResvana(*reservation).notes.contains(amount));
    EXPECT_EQ(priceOrStatusForResvana(*reservation).main.text, amount);

    open(*currentlyVisibleViewController(), ManageReservationRoute{reservation});
    driver.settle();
    driver.waitFor(converted);
}

INSTANTIATE_TEST_SUITE_P(Offers, OfferKindsTests, testing::ValuesIn(kinds),
                         [](const auto &info) { return info.param.name; });
