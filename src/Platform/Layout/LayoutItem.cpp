/*
 * Keeps the constraints that name an item consistent with it, working from the item's own list:
 * they are cleared, deactivated or refreshed.
 */
#include "Platform/Layout/LayoutItem.h"

#include "Platform/Foundation/TypeName.h"
#include "Platform/Layout/LayoutContainer.h"

LayoutItem::~LayoutItem()
{
    for (NSLayoutConstraint *constraint : namedBy_)
        std::ranges::replace(constraint->items_, this, nullptr);
}

QString LayoutItem::typeName() const
{
    return ::typeName(typeid(*this));
}

void LayoutItem::deactivateConstraints(const LayoutContainer *kept)
{
    // Iterates over a copy, so the loop stays valid if setActive changes namedBy_.
    const auto constraints = namedBy_;
    for (NSLayoutConstraint *constraint : constraints) {
        if (constraint->isActive() && !(kept && constraint->holder_->isIn(*kept)))
            constraint->setActive(false);
    }
}

void LayoutItem::refreshConstraints()
{
    for (NSLayoutConstraint *constraint : namedBy_)
        constraint->refresh();
}
