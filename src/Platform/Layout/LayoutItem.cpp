#include "Platform/Layout/LayoutItem.h"

#include "Platform/Layout/LayoutContainer.h"

#include <cxxabi.h>

LayoutItem::~LayoutItem()
{
    for (NSLayoutConstraint *constraint : namedBy_)
        std::ranges::replace(constraint->items_, this, nullptr);
}

QString LayoutItem::typeName() const
{
    const std::unique_ptr<char, void (*)(void *)> name(
        abi::__cxa_demangle(typeid(*this).name(), nullptr, nullptr, nullptr), std::free);
    return QString::fromLatin1(name.get());
}

void LayoutItem::deactivateConstraints(const LayoutContainer *kept)
{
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
