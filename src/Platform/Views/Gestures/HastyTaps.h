#pragma once

#include "Platform/Foundation/Weak.h"

#include <QRectF>

class UIView;

// A tap is hasty if it was meant for what was there before: the second click of a double click, or an impatient one. It
// presses nothing, but can still scroll. These taps always count:
// - at another place than the last one, after scrolling, or after a press was taken back;
// - on the same view, as in "+ + +" or "Back, Back";
// - as soon as the user can have seen the screen, or have read a button with ignoreHastyTaps().
// After a key has closed something, or a price has changed, such a button ignores taps at any place.
class HastyTaps
{
public:
    static HastyTaps &shared();

    // Call when a screen or an overlay has come in or gone. What is there now may be new to the user, or something that
    // they have left before and recognise sooner.
    void screenChanged(bool isNew);
    // Call when a loading sheet has come in or gone. What is there now may be new, but the next tap can still be meant
    // for what a key has closed just before.
    void loadingSheetChanged();
    // Call when a key has closed a screen or an overlay. The next tap can be meant for that one, at any place.
    void screenLeftByKey();
    // Call when a button with ignoreHastyTaps() costs something else than before. The next tap can be meant for the
    // former price, at any place.
    void priceChanged();
    // Called when a button with ignoreHastyTaps() becomes enabled or disabled: it may cost something else than before.
    void buttonChanged(const UIView &button);

    bool isHasty(const UIView &hit, const QPointF &point) const;

    // For TouchDispatcher, which calls isHasty() first
    void touchLanded(const UIView &hit, const QPointF &point);
    void touchDragged() { place_ = {}; } // also called when a press is taken back
    // Called when a touch has slid without a gesture. It can still press its button, and the next tap can come where
    // the slide began or where it ended.
    void touchSlid(const QPointF &point) { place_ |= placeAround(point); }

    static constexpr double samePlace = 20; // the maximum distance between taps for the same thing

private:
    static constexpr double untilRead = 1.3; // how long the user needs for a button with ignoreHastyTaps()

    static QRectF placeAround(const QPointF &point);
    void startReading(double longest = 3);
    double whenRead() const; // of a button with ignoreHastyTaps()

    // The last touch that counted
    QRectF place_; // includes where it has slid
    Weak<const UIView> view_;
    double untilRecognised_ = 0; // how long the user needs to recognise what it leads back to

    double seen_ = 0;         // when the user can have seen what is on the screen now
    double reading_ = 0;      // when they have begun to read it, which is later if they go on tapping
    double readAtLatest_ = 0; // so that no button stays dead
    double leftByKey_ = -untilRead;
    double priceChanged_ = -untilRead; // also counts on a screen that comes in afterwards
};

// For a button that at once buys, cancels, deletes, publishes or replaces something. A tap on it is hasty until the
// user can have read it, also after it was disabled.
void ignoreHastyTaps(UIView &button);

// For what leads back to something that the user has seen before, such as "Back". The next tap there counts once the
// screen has left.
void setLeadsBack(UIView &view);
