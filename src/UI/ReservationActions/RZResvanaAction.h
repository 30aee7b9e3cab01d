#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/Weak.h"
#include "UI/Navigation/Router.h"

#include <QColor>

class RZCompletedResvana;

// One thing the user can do with a reservation, and how a list shows it. An action describes the reservation as it was
// when the action was made. RZResvanaActionsFactory makes them.
class RZResvanaAction : public Object
{
public:
    RZResvanaAction(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presentingViewController);

    static bool isOfferedFor(const RZCompletedResvana &) { return true; }

    QString title;
    QColor titleColor, disabledTitleColor;
    QString badgeString;
    QString iconString; // a glyph of the icon font
    UIImage icon;       // for actions without a glyph
    QColor iconColor, disabledIconColor;
    bool enabled = true;
    bool destructive = false;
    bool multiline = false;
    QString analyticsMainEventName; // the entry point that "view confirmation" records

    const std::shared_ptr<RZCompletedResvana> &resvana() const { return resvana_; }
    UIViewController *presentingViewController() const { return presentingViewController_.get(); }

    // Does nothing if the action is disabled.
    void executeHandlerBlock();
    // For lists that explain why an action is disabled.
    virtual void executeDisabledHandler() {}
    virtual bool hasDisabledHandler() const { return false; }

protected:
    virtual void handle() = 0;

    // Records the entry point, unless it is empty.
    void trackEventWithName(const QString &name) const;
    void leaveBreadcrumb(const QString &operation = "handle") const;
    void openPropertyPage(const QString &entryPoint) const;
    // For callbacks of what the action opens: a list drops its actions whenever it reloads.
    template <class Action>
    static std::shared_ptr<Action> retained(Action *action)
    {
        return sharedPointerTo(*action);
    }
    template <class Route>
    bool openRoute(const Route &route) const
    {
        UIViewController *from = presentingViewController();
        return from && open(*from, route);
    }

private:
    const std::shared_ptr<RZCompletedResvana> resvana_;
    const Weak<UIViewController> presentingViewController_;
};

using ResvanaActions = std::vector<std::shared_ptr<RZResvanaAction>>;

// A second base class of the page that shows one reservation of the list. Actions opened from it are tracked apart.
class ReservationPageScreen
{
public:
    virtual ~ReservationPageScreen() = default;
};
