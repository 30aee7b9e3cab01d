/*
 * Picks a property that suits a test, loads its hotel and fills in the current reservation. The
 * order matters: loadStay() sets the property and the dates that loadHotel() reads, and
 * fillInStay() and chooseRoomWithExtraBed() need the rooms that it has loaded. The stay is the
 * shared current reservation, so code that asks for Resvana::currentResvana() works on the same
 * object.
 */
#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/PropertyPage/HotelCall.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Support/ApplicationDouble.h"
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Rooms/RoomInventory.h"

// Fixture with the reservation in progress at a real property of the stand-in servers, loaded as its page would be.
class ReservableStay : public ServersUnderTest
{
protected:
    using Wanted = std::function<bool(const WorldProperty &)>;

    // Members are initialised before this body runs, so application already exists although it is
    // declared further down.
    ReservableStay() { ApplicationServices::plugIn(application); }

    // Loads a hotel with several offers and at least three rooms left in each. No room is selected.
    void loadStay(const Wanted &isWanted = [](const WorldProperty &each) { return !takesDirectPayment(each); })
    {
        const WorldStay days{.arrival = Calendar::today().addDays(40), .nights = 2, .adults = 1};
        World &world = servers().world();
        const auto properties = world.city(world.atlas().cities().front()).byPopularity();
        // The result is dereferenced at once, so isWanted must leave at least one property of the
        // first city.
        property = *std::ranges::find_if(properties, [&](const WorldProperty *each) {
            // The number of offers is tested before the minimum, which needs a range that is not
            // empty.
            const std::vector<WorldOffer> offers = RoomInventory(world).offers(*each, days);
            return each->isClassified() && isWanted(*each) && offers.size() >= 4
                && std::ranges::min(offers, {}, &WorldOffer::left).left >= 3;
        });
        // Set before loading, because loadHotel() takes the dates from the stay.
        stay->setCheckin(days.arrival);
        stay->setNumberOfNights(days.nights);
        stay->setHotel(loadHotel());
    }

    std::shared_ptr<Hotel> loadHotel() const
    {
        // Receives the answers and owns the hotel that they fill. The hotel lives on through the
        // returned pointer.
        const auto filler = std::make_shared<Filler>();
        filler->hotel->hotel_id = property->id;
        filler->hotel->name = property->name();
        filler->hotel->currencyCode = CurrencyCode(property->city->currency());
        HotelCall call;
        call.callWithHotel(*filler->hotel, stay->checkin(), stay->checkout(), stay->searchOptions()->guestInfo(),
                           filler, false);
        // The call is a local object, so its requests have to end before this method returns.
        EXPECT_TRUE(waitFor([&] { return !call.inProgress(); }));
        return filler->hotel;
    }

    // Selects one room of the first offer, and fills in a guest and a card.
    void fillInStay()
    {
        stay->setBookedCount(1, *stay->hotel()->rooms().front());
        // Filled by position: the postcode comes before the city, and the telephone number after
        // the country.
        stay->guestDetails = {"Ada",  "Byron",  "ada@example.com", "1 Main Street",
                              "1000", "London", CountryCode("gb"), "+44 20 7946 0000",
                              {}};
        stay->creditCard = std::make_shared<CreditCard>();
        stay->creditCard->number = "4111111111111111";
        stay->creditCard->cvc = "737";
        stay->creditCard->cardholder = "Ada Byron";
        stay->creditCard->type = CreditCardTypesCache::instance().forID(CreditCardType::Visa);
        // Four years ahead, so the card outlasts the stay whatever the day of the run.
        stay->creditCard->setExpireMonth(4, Calendar::today().year() + 4);
    }

    // Chooses a recommended room whose extra bed can be switched off.
    void chooseRoomWithExtraBed()
    {
        // The rooms of a hotel are shared as const, so the extra bed goes on a copy. That copy
        // then replaces all the offers.
        RZRoomBlock room = *stay->hotel()->rooms().front();
        RoomAddon bed;
        bed.ID = "23";
        bed.label = "Extra bed";
        bed.type = RoomAddon::extraBed;
        bed.currency = room.currencyCode;
        room.possibleAddons = {bed};
        stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(room)});
        RZRoomRecommendation recommended;
        // Read after setRooms(), so that the recommendation refers to the room that has the extra
        // bed.
        recommended.roomBlock = stay->hotel()->rooms().front();
        recommended.extraBedsForChildrenCount = 1;
        stay->hotel()->loadedRoomRecommendations = {recommended};
        bookRecommendedRooms(*stay);
    }

    // What a form sends for plain@example.com, whose profile has every detail.
    static void expectDetailsOfPlainUser(const RZGuestDetails &guest)
    {
        EXPECT_EQ(QStringList({guest.firstName, guest.lastName, guest.email, guest.telephone, guest.street, guest.zip,
                               guest.city, guest.country.code()}),
                  QStringList({"Paula", "Lindqvist", "plain@example.com", "+31205550101", "Lindengracht 24", "1015 KH",
                               "Amsterdam", "nl"}));
    }

    // The reservations that this test has made, by number. Without an email address, those of no account.
    static QVariantMap reservationsOnServer(const QString &email = {})
    {
        QVariantMap reservations = control("listReservations", {{"email", email}});
        // Entries without card_last_digits do not come from the test and are left out.
        reservations.removeIf([](QVariantMap::iterator each) { return !each->toMap().contains("card_last_digits"); });
        return reservations;
    }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    const std::shared_ptr<Resvana> stay = Resvana::currentResvana();
    // Null until loadStay() has chosen one, so loadHotel() cannot be called earlier.
    const WorldProperty *property = nullptr;

private:
    // Collects the answers of one call in a single hotel. They arrive by method, and fillHotel()
    // is told which one each belongs to.
    struct Filler : Object, HotelCallDelegate
    {
        void hotelCallDidFail(HotelCall &, const Error &error) override
        {
            // Records the failure without leaving loadHotel(), which still returns the hotel with
            // whatever has been filled in.
            ADD_FAILURE() << qPrintable(error.message());
        }
        void hotelCallFinished(HotelCall &, const QVariant &response, const QString &method) override
        {
            fillHotel(*hotel, response, method);
        }
        void didFinishParsingHotelDescriptionPhotos(const DescriptionPhotosByHotel &) override {}
        void didFailParsingHotelDescriptionPhotos(const Error &) override {}
        void didFinishParsingHotelReviewsPhotos(const RZJSONList<RZJSONHotelReviewsPhotosDescription> &) override {}
        void didFailParsingHotelReviewsPhotos(const Error &) override {}

        const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
    };
};
