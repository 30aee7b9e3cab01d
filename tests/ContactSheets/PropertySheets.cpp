/*
 * Tours a property's page and the way to a reservation. openProperty() searches, opens a hotel and
 * waits for its rooms, and openForm() builds on it, books one room and waits for the price. Both
 * work on the current stay, which the routes then receive, so a visit that needs a certain state
 * runs one of them first.
 */
#include "ContactSheets/ScreenTour.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Pictures/SavedPicture.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/PropertyDetailRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Photos/GalleryImages.h"

class PropertySheets : public ScreenTour
{
protected:
    void openProperty()
    {
        // A date relative to today keeps the stay in the future whenever the tour runs.
        stay().setCheckin(Calendar::today().addDays(30));
        const auto hotel = search("Paris");
        go(HotelRoute{.hotel = hotel, .reason = "show_hotel"});
        // The hotel may be there before its rooms. Later steps take the first room without asking,
        // so both are awaited.
        driver.waitUntil([] { return stay().hotel() && !stay().hotel()->rooms().empty(); });
        waitUntilStill();
    }
    void openForm()
    {
        openProperty();
        const RZRoomBlocks &offers = stay().hotel()->rooms();
        // The form needs a chosen room, so one of the first offer is booked before it opens.
        stay().setBookedCount(1, *offers.front());
        go(ReservationFormRoute{Resvana::currentResvana()});
        // Otherwise the picture could show a form that has no price yet.
        driver.waitUntil([] { return stay().priceBreakdown() != nullptr; });
        waitUntilStill();
    }
};

TEST_F(PropertySheets, Property)
{
    savePicture("Room 12");
    launchSignedIn();
    visit("Property", [this] { openProperty(); });
    // Read only after the visit above has opened the property. The shared pointer keeps the hotel
    // for all routes below.
    const std::shared_ptr<Hotel> hotel = stay().hotel();
    // Ends the test here, because the next steps dereference the hotel.
    ASSERT_TRUE(hotel);
    visit("Photos", HotelGalleryRoute{.hotel = hotel, .stay = Resvana::currentResvana(), .showsGuestPhotos = true});
    visit("Photo", GalleryRoute{.images = imagesForHotel(*hotel), .fullScreen = true});
    visit("Map", HotelMapRoute{.hotel = hotel, .searchOptions = stay().searchOptions()});
    visit("Reviews", HotelReviewsRoute{.hotel = hotel});
    visit("Facilities", HotelFacilitiesRoute{.hotel = hotel, .stay = Resvana::currentResvana()});
    if (!Device::isTablet()) {
        visit("Business summary", BusinessSummaryRoute{hotel});
        visit("Business amenities", BusinessFacilitiesRoute{hotel});
    }
    visit("Save to a list", SaveHotelRoute{hotel});
    visit("Post a picture", HotelPostRoute{hotel, HotelPostRoute::Kind::Picture});
    visit("Post a review", HotelPostRoute{hotel, HotelPostRoute::Kind::Review});
    visit("Post a check-in", HotelPostRoute{hotel, HotelPostRoute::Kind::CheckIn});
}

TEST_F(PropertySheets, Reserving)
{
    launchSignedIn();
    // Each visit here opens the property anew, so none depends on the rooms or screens that
    // another left behind.
    visit("Rooms", [this] {
        openProperty();
        go(AvailabilityRoute{stay().hotel()});
    });
    visit("Room", [this] {
        openProperty();
        go(RoomInfoRoute{.stay = Resvana::currentResvana(), .room = stay().hotel()->rooms().front()});
    });
    visit("Form, step 2", [this] {
        openForm();
        addToSheet("Form");
        // On a tablet the visit ends at the form, without a tap on "proceed".
        if (Device::isTablet())
            return;
        tap("proceed"_tag);
        // A question may come up before the next step. It is confirmed if its button is in sight,
        // and otherwise nothing is tapped.
        if (const QString yes = translatedStringForTag("yes"); driver.sees(button(yes)))
            driver.tap(button(yes));
    });
    visit("Stored cards", [this] {
        openForm();
        go(StoredCardsRoute{.stay = Resvana::currentResvana()});
    });
    // The instant reservation is visited on phones only.
    if (Device::isTablet())
        return;
    visit("Instant reservation", [this] {
        openProperty();
        const RZRoomBlocks &offers = stay().hotel()->rooms();
        // Takes the first refundable offer instead of simply the first one. The stars unwrap the
        // iterator and then the pointer, so the hotel must have at least one such offer.
        stay().setBookedCount(1, **std::ranges::find(offers, true, &RZRoomBlock::refundable));
        go(InstantReservationRoute{.stay = Resvana::currentResvana()});
    });
}

// Repeats the property and the form without an account. The last visit tries to go on with the
// form as it opened, nothing filled in, to show how it reports missing details.
TEST_F(PropertySheets, ReservingSignedOut)
{
    launchInChosenLanguage();
    visit("Property", [this] { openProperty(); });
    visit("Form", [this] { openForm(); });
    visit("Form, incomplete", [this] {
        openForm();
        // Asked once the form is open, since the button shows which kind it is. Tablets have
        // "confirm", a phone form in steps has "proceed", and one without steps has "book_now".
        const bool hasSteps = driver.sees(button(translatedStringForTag("proceed")));
        tap(Device::isTablet() ? "confirm"_tag : hasSteps ? "proceed"_tag : "book_now"_tag);
    });
}
