#include "Platform/Views/Gestures/HastyTaps.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIView.h"

static constexpr double untilSeen = 0.6;

namespace {

struct IgnoresHastyTaps
{
};

struct LeadsBack
{
};

} // namespace

HastyTaps &HastyTaps::shared()
{
    return singleton([] { return HastyTaps(); });
}

void HastyTaps::screenChanged(bool isNew)
{
    if (isNew)
        leftByKey_ = -untilRead; // the next tap is meant for what is there now
    const double wait = isNew ? untilSeen : untilRecognised_;
    if (wait == 0) // after "Back"
        return;
    seen_ = std::max(seen_, Clock::now() + wait); // an overlay can go just after a screen has come in
    startReading();
}

void HastyTaps::loadingSheetChanged()
{
    const double leftByKey = leftByKey_;
    screenChanged(true);
    leftByKey_ = leftByKey;
}

void HastyTaps::screenLeftByKey()
{
    place_ = {};
    leftByKey_ = Clock::now();
}

void HastyTaps::priceChanged()
{
    priceChanged_ = Clock::now();
}

void HastyTaps::buttonChanged(const UIView &button)
{
    if (button.isDescendantOf(view_.get()))
        view_ = nullptr;
    startReading();
}

void HastyTaps::startReading(double longest)
{
    reading_ = Clock::now();
    readAtLatest_ = reading_ + longest;
}

double HastyTaps::whenRead() const
{
    return std::min(reading_ + untilRead, readAtLatest_);
}

bool HastyTaps::isHasty(const UIView &hit, const QPointF &point) const
{
    const bool mustBeRead = hit.attachedIfAny<IgnoresHastyTaps>();
    if (mustBeRead && Clock::now() < std::max(leftByKey_, priceChanged_) + untilRead)
        return true;
    // A touch that stops a moving list hits the list, which contains the button.
    if (!place_.contains(point) || hit.isDescendantOf(view_.get()))
        return false;
    return Clock::now() < (mustBeRead ? whenRead() : seen_);
}

QRectF HastyTaps::placeAround(const QPointF &point)
{
    return QRectF(point, QSizeF(0, 0)).adjusted(-samePlace, -samePlace, samePlace, samePlace);
}

void HastyTaps::touchLanded(const UIView &hit, const QPointF &point)
{
    const bool mustBeRead = hit.attachedIfAny<IgnoresHastyTaps>(), leadsBack = hit.attachedIfAny<LeadsBack>();
    if (isHasty(hit, point)) {
        if (mustBeRead)
            reading_ = Clock::now();
        return;
    }
    place_ = placeAround(point);
    view_ = &hit;
    untilRecognised_ = leadsBack ? 0 : mustBeRead ? untilSeen : 0.3; // what follows "Delete card" has changed
    // With animations, touches are ignored while the screen leaves.
    seen_ = Clock::now() + (leadsBack && reducesMotion() ? 0.45 : 0);
    const double before = whenRead();
    startReading(leadsBack ? 0.5 : 3);               // 0.5: a double click
    readAtLatest_ = std::max(readAtLatest_, before); // a button may just have been enabled behind a popover
}

void ignoreHastyTaps(UIView &button)
{
    button.attached<IgnoresHastyTaps>();
    button.observe("enabled", [&button] { HastyTaps::shared().buttonChanged(button); }).release();
}

void setLeadsBack(UIView &view)
{
    view.attached<LeadsBack>();
}
