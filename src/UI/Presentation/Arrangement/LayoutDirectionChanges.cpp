/*
 * Refreshes the layout of a whole view tree, on request or whenever the "isRTL" setting changes.
 * The subscription is attached to the view itself, so its presence is also the enabled flag and no
 * separate state can disagree with it.
 */
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"

#include "Core/Localization/RZSettings.h"
#include "Platform/Containers/Navigation/UINavigationBar.h"

namespace {

struct DirectionObservation
{
    Subscription changes;
};

} // namespace

void invalidateLayoutRecursively(UIView &view)
{
    // Constraints resolve the layout direction when installed. A navigation bar updates its own.
    if (!dynamic_cast<const UINavigationBar *>(&view)) {
        // The list is copied first, because the next line takes the constraints off the view.
        // Adding the same ones again makes them resolve anew.
        const LayoutConstraints constraints = view.constraints();
        view.removeConstraints(constraints);
        view.addConstraints(constraints);
    }
    view.setNeedsLayout();
    view.setNeedsUpdateConstraints();
    const auto subviews = view.subviews();
    for (const auto &subview : subviews)
        invalidateLayoutRecursively(*subview);
}

bool automaticLayoutDirectionChangeEnabled(const UIView &view)
{
    return view.attachedIfAny<DirectionObservation>();
}

void setAutomaticLayoutDirectionChangeEnabled(UIView &view, bool enabled)
{
    // A repeated call with the same value leaves the existing subscription alone.
    if (enabled == automaticLayoutDirectionChangeEnabled(view))
        return;
    if (!enabled)
        return view.detach<DirectionObservation>();
    // The subscription lives as long as the view.
    view.attached<DirectionObservation>().changes =
        RZSettings::shared()->observe("isRTL", [&view] { invalidateLayoutRecursively(view); });
}
