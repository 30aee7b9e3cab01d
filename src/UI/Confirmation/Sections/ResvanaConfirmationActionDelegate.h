#pragma once

class UIView;

// Carries out what the user taps in the sections of the tablet's confirmation. A sender is the anchor for popovers.
class ResvanaConfirmationActionDelegate
{
public:
    virtual ~ResvanaConfirmationActionDelegate() = default;

    virtual void didTapOnSaveToCalendar() = 0;
    virtual void didTapOnSaveToLibrary() = 0;
    virtual void didTapOnEmailHotel() = 0;
    virtual void didTapOnEmailHotelToFriend() = 0;
    virtual void didTapOnEmailCuCa() = 0;
    virtual void didTapOnRateApp() = 0;
    virtual void didTapOnShareApp(UIView &sender) = 0;
    virtual void didTapOnEmailFeedback() = 0;
    virtual void didTapOnMyResvana() = 0;
    virtual void didTapOnShowDirections(UIView &sender) = 0;
    virtual void didTapOnShowOfflineDirectionOptions(UIView &sender) = 0;
    virtual void didTapOnP2GHotel() = 0;
};
