/*
 * Goes through the current screen with the keyboard and notes what a user would stumble over. The
 * constructor does all of it: a grid of hit tests finds what a tap can reach, Tab is pressed until
 * the focus comes round, and whatever was tappable but never focused becomes a fault. Each new
 * stop is checked before it joins the steps, which serve both to recognize the end of the round
 * and to decide what was reached.
 */
#include "ContactSheets/TabRound.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Accessibility/FocusRing.h"
#include "Platform/Controls/UIControl.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/TypeName.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Support/AccessibleControls.h"

#include <QPainter>

static constexpr size_t mostSteps = 60; // long lists have hundreds of equal rows

static QString describe(const UIView &view)
{
    const QString name = view.accessibilityLabel();
    return QStringLiteral("\"%1\" (%2)").arg(name.left(50), typeName(typeid(view)));
}

// Gives the place in the coordinates of the nearest ancestor with the list trait. A null rectangle
// means that there is no such ancestor, and go() relies on this to tell rows from other controls.
static QRectF placeInList(const UIView &view)
{
    const UIView *list = view.superview();
    while (list && !(list->accessibilityTraits() & TraitList))
        list = list->superview();
    return list ? view.convertRectTo(view.bounds(), list) : QRectF();
}

// For a control only its own state counts: a disabled one doesn't react, even if it has a tap
// recognizer.
static bool reactsToTap(const UIView &view)
{
    if (const auto *control = dynamic_cast<const UIControl *>(&view))
        return control->isEnabled();
    return std::ranges::any_of(view.gestureRecognizers(), [](const auto &recognizer) {
        return recognizer->isEnabled() && dynamic_cast<const UITapGestureRecognizer *>(recognizer.get());
    });
}

TabRound::TabRound(Driver &driver) : driver_(driver)
{
    faults_ = AccessibleControls().faults();
    findTappableViews();
    go(false);
    // Sixty steps without a repetition mean that the round hasn't closed, as with a long list.
    // Shift+Tab then goes back over them and on past the first control, to those at the end of the
    // screen.
    if (steps_.size() >= mostSteps)
        go(true);
    for (const auto &view : tappable_) {
        // Either view may contain the other: a tappable row is reached if the focus stops on a
        // button inside it, and a tappable part if it stops on the control around it.
        const bool isReached = std::ranges::any_of(steps_, [&](const Step &step) {
            return view->isDescendantOf(step.control.get()) || step.control->isDescendantOf(view.get());
        });
        if (!isReached)
            add("not reached: " + describe(*view));
    }
}

// Keeps each fault once, since the way back checks controls of the way forward again.
void TabRound::add(const QString &fault)
{
    if (!faults_.contains(fault))
        faults_ << fault;
}

void TabRound::findTappableViews()
{
    // Tests the middle of each square of 10 points. On a screen of 375 by 667 these are 37 columns
    // and 67 rows, from 5 to 365 and from 5 to 665.
    constexpr double step = 10;
    const QRectF screen = UIScreen::main().bounds();
    for (double y = step / 2; y < screen.height(); y += step) {
        for (double x = step / 2; x < screen.width(); x += step) {
            // The hit may be a label or picture, so the search climbs to the nearest view that
            // reacts to a tap.
            UIView *view = UIApplication::shared().hitTest({x, y});
            while (view && !reactsToTap(*view))
                view = view->superview();
            // A tap beside a popover or outside a field closes it, as Escape does.
            if (!view || (view->accessibilityTraits() & TraitKeyboardKey)
                || view->bounds().height() > screen.height() * 0.6)
                continue;
            if (std::ranges::find(tappable_, view, &std::shared_ptr<UIView>::get) == tappable_.end())
                tappable_.push_back(sharedPointerTo(*view));
        }
    }
}

void TabRound::go(bool back)
{
    // Only steps of the same direction are compared. Otherwise the way back would end at once, at
    // a control known from the way forward.
    const size_t start = steps_.size();
    // The way back first repeats the steps forward.
    const size_t mostPresses = back ? 2 * mostSteps : mostSteps;
    for (size_t presses = 0; presses < mostPresses; ++presses) {
        driver_.press(back ? Qt::Key_Backtab : Qt::Key_Tab, back ? Qt::ShiftModifier : Qt::NoModifier);
        UIView *const view = AccessibleScreen::focusedView();
        if (!view) // a list that takes the keys itself, such as that of the countries
            continue;
        const Step step{sharedPointerTo(*view), view->accessibilityLabel(), accessibleFrame(*view), placeInList(*view)};
        // A row is recognized by its name and place, since its view may be another one by now.
        // Outside a list it has to be the same control too.
        const auto isSame = [&](const Step &other) {
            const bool isInList = !step.place.isNull();
            return (isInList || other.control == step.control) && other.name == step.name && other.place == step.place;
        };
        const auto earlier = std::find_if(steps_.begin() + long(start), steps_.end(), isSame);
        // Returning to the first step of this direction is the proper end of the round. After A, B
        // and C, a return to B is a fault: Tab circles between B and C without getting back to A.
        if (earlier != steps_.end()) {
            if (earlier != steps_.begin() + long(start))
                add("after " + describe(*steps_.back().control) + ", Tab returns to " + describe(*view));
            return;
        }
        check(step);
        // On the way back the focus is expected to go up, so the order is checked only on the way
        // forward.
        if (steps_.size() > start && !back)
            checkOrder(steps_.back(), step);
        steps_.push_back(step);
    }
}

void TabRound::check(const Step &step)
{
    const QRectF ring = focusRing();
    const QRectF screen = UIScreen::main().bounds();
    const QRectF whole = step.frame & screen;
    if (ring.width() < 8 || ring.height() < 8)
        return add("no ring: " + describe(*step.control));
    // The ring has to have at least 0.6 of the area of the control's visible part: 2400 square
    // points for 100 by 40. What lies beyond the edge of the screen doesn't count.
    if (ring.width() * ring.height() < 0.6 * whole.width() * whole.height())
        add("ring around a part only: " + describe(*step.control));
    const UIView *const hit = UIApplication::shared().hitTest(ring.center());
    if (hit && !hit->isDescendantOf(step.control.get()) && !step.control->isDescendantOf(hit))
        add("covered by " + typeName(typeid(*hit)) + ": " + describe(*step.control));
    const QAccessible::Role role = accessibleRole(*step.control);
    if (role == QAccessible::Grouping || role == QAccessible::Pane)
        add("no role: " + describe(*step.control));

    constexpr size_t everyNth = 4, most = 3;
    // The step isn't in the list yet, so the size is its index. Pictures come from the steps 1, 5
    // and 9; one without a ring has returned above, and a later one takes its turn.
    if (steps_.size() % everyNth == 1 && pictures_.size() < most) {
        QImage picture = UIScreen::main().picture();
        QPainter painter(&picture);
        drawFocusRing(painter, ring);
        painter.end();
        pictures_.push_back(picture);
    }
}

void TabRound::checkOrder(const Step &before, const Step &step)
{
    // The earlier frame was measured when that control had the focus. If the control has moved
    // since, the screen has scrolled and the two frames can't be compared.
    const bool hasScrolled = accessibleFrame(*before.control) != before.frame;
    if (!hasScrolled && before.name == step.name && before.frame.intersects(step.frame))
        add("twice: " + describe(*step.control));
    const bool isAtBeginning = step.frame.top() < 70; // in the bar, after the last control
    // After a control at 300 to 344, a step at 150 to 200 goes up and is reported, while one at 20
    // to 64 is allowed.
    if (!hasScrolled && step.frame.bottom() <= before.frame.top() && !isAtBeginning)
        add("order goes up: " + describe(*before.control) + ", " + describe(*step.control));
}
