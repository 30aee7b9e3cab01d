#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"

#include "Core/Localization/RZSettings.h"
#include "Platform/Containers/UINavigationBar.h"

namespace {

struct DirectionObservation
{
    Subscription changes;
};

} // namespace

void invalidateLayoutRecursively(UIView &view)
{
    // Constraints take the direction when they are installed. A navigation bar sees to its own.
    if (!dynamic_cast<const UINavigationBar *>(&view)) {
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
    if (enabled == automaticLayoutDirectionChangeEnabled(view))
        return;
    if (!enabled)
        return view.detach<DirectionObservation>();
    // The observation goes with the view.
    view.attached<DirectionObservation>().changes =
        RZSettings::shared()->observe("isRTL", [&view] { invalidateLayoutRecursively(view); });
}
