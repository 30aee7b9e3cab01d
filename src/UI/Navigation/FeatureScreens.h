#pragma once

#include <QString>

#include <functional>
#include <memory>
#include <optional>

class Hotel;
class Resvana;
class UIViewController;

// The review that a review list is scrolled to when it opens.
struct HotelReviewSelection
{
    qint64 kind = 0;
    qint64 value = 0;
};

// Screens that features open without depending on each other. The shell sets the factories; an unset one opens nothing.
struct FeatureScreens
{
    using Screen = std::shared_ptr<UIViewController>;

    std::function<Screen(const std::shared_ptr<Hotel> &hotel, const QString &reason, std::optional<int> listType)>
        hotel;
    std::function<Screen(qint64 hotelID)> hotelWithID;
    std::function<Screen(const std::shared_ptr<Resvana> &stay, bool roomsOnly)> availability;
    std::function<Screen(const std::shared_ptr<Hotel> &hotel, const HotelReviewSelection &upTo)> reviews;
    // The caller presents it and dismisses it on the callback, after the user signs in or cancels.
    std::function<Screen(std::function<void()> finished)> signIn;

    static FeatureScreens &shared();
};

// Each returns the opened screen, or null. Screens are pushed unless the caller is no longer on top.
std::shared_ptr<UIViewController> showHotel(UIViewController &from, const std::shared_ptr<Hotel> &hotel,
                                            const QString &reason, std::optional<int> listType = {});
std::shared_ptr<UIViewController> showHotelWithID(UIViewController &from, qint64 hotelID);
std::shared_ptr<UIViewController> showReviews(UIViewController &from, const std::shared_ptr<Hotel> &hotel,
                                              const HotelReviewSelection &upTo = {});
// In rooms-only mode it is presented over the caller.
std::shared_ptr<UIViewController> showAvailability(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                                                   bool asRoomsOnlyModal);
