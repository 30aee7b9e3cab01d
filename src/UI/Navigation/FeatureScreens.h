#pragma once

#include <QString>

#include <functional>
#include <memory>
#include <optional>

class Hotel;
class Resvana;
class UIViewController;

// Up to which review a list of them is opened.
struct HotelReviewSelection
{
    qint64 kind = 0;
    qint64 value = 0;
};

// Screens that features open for each other without knowing each other. The shell says who makes them; what nobody
// makes doesn't open.
struct FeatureScreens
{
    using Screen = std::shared_ptr<UIViewController>;

    std::function<Screen(const std::shared_ptr<Hotel> &hotel, const QString &reason, std::optional<int> listType)>
        hotel;
    std::function<Screen(qint64 hotelID)> hotelWithID;
    std::function<Screen(const std::shared_ptr<Resvana> &stay, bool roomsOnly)> availability;
    std::function<Screen(const std::shared_ptr<Hotel> &hotel, const HotelReviewSelection &upTo)> reviews;
    // To be presented, and taken away when it calls back: the user has signed in then, or doesn't want to.
    std::function<Screen(std::function<void()> finished)> signIn;

    static FeatureScreens &shared();
};

// Each gives the screen that it has opened, if any. They are pushed, unless the one that asks isn't on top any more.
std::shared_ptr<UIViewController> showHotel(UIViewController &from, const std::shared_ptr<Hotel> &hotel,
                                            const QString &reason, std::optional<int> listType = {});
std::shared_ptr<UIViewController> showHotelWithID(UIViewController &from, qint64 hotelID);
std::shared_ptr<UIViewController> showReviews(UIViewController &from, const std::shared_ptr<Hotel> &hotel,
                                              const HotelReviewSelection &upTo = {});
// As rooms only, it is presented over the one that asks.
std::shared_ptr<UIViewController> showAvailability(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                                                   bool asRoomsOnlyModal);
