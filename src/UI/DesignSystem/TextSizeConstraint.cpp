/*
 * Computes a constant at once and again at each text size notification, with the subscription
 * attached to the constraint it updates.
 */
#include "UI/DesignSystem/TextSizeConstraint.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Text/UIContentSizeCategory.h"

namespace {

struct TextSizeObservation
{
    Subscription changes;
};

} // namespace

std::shared_ptr<NSLayoutConstraint> withTextSize(std::shared_ptr<NSLayoutConstraint> constraint,
                                                 std::function<double()> constant)
{
    NSLayoutConstraint &changed = *constraint;
    changed.setConstant(constant());
    // The callback captures a reference because a shared pointer, held by the constraint's own
    // subscription, would keep the constraint alive.
    changed.attached<TextSizeObservation>().changes = NotificationCenter::observe(
        UIContentSizeCategoryDidChangeNotification,
        [&changed, constant = std::move(constant)](const Notification &) { changed.setConstant(constant()); });
    return constraint;
}
