#pragma once

#include <functional>
#include <memory>

class RZPopoverPresentationContext;
class RZRoomBlock;
class UIView;
class UIViewController;

// What the sections of the tablet's property page ask of the page.
class RZHotelDataSourceViewController
{
public:
    virtual ~RZHotelDataSourceViewController() = default;

    // For presenting screens and opening routes.
    virtual UIViewController &screen() = 0;
    // The section that knows the context supplies the anchor, again after a rotation.
    virtual void presentPopoverWithContext(const std::shared_ptr<RZPopoverPresentationContext> &context) = 0;
    // Returns whether the device is online, and shows an alert if it isn't, unless `isSilent`.
    virtual bool checkInternetConnection(bool isSilent) = 0;
    // Null scrolls to the start of the rooms section.
    virtual void scrollToRoom(const RZRoomBlock *room, bool animated, std::function<void()> completion) = 0;
    virtual void scrollToFacilitiesSection() = 0;
    virtual void actionChangeCheckInDate(const std::shared_ptr<UIView> &source) = 0;
    virtual void actionChangeCheckOutDate(const std::shared_ptr<UIView> &source) = 0;
    // Opens the reservation form for the selected rooms.
    virtual void confirmActionBook() = 0;
    // The same, after selecting the recommended rooms.
    virtual void bookRecommended() = 0;
    // The proceed button of a room's screen, which has selected the room.
    virtual void roomInfoViewControllerWantsProceedToResvana(const RZRoomBlock &room) = 0;
};
