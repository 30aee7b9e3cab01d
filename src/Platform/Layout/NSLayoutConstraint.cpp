/*
 * Keeps one linear relation between attributes of two layout items, and installs it on the
 * container that holds it or takes it off again. Constructor and destructor register the
 * constraint with its items; setActive() looks for the closest common container and hands the
 * constraint over, and later changes of constant or priority are passed on to that holder.
 * LayoutEquation turns two terms with multipliers and offsets into one such constraint, and the
 * free functions switch whole lists on or off.
 */
#include "Platform/Layout/NSLayoutConstraint.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layout/LayoutContainer.h"

#include <QDebug>

NSLayoutConstraint::NSLayoutConstraint(LayoutItemPointer item, NSLayoutAttribute attribute, NSLayoutRelation relatedBy,
                                       LayoutItemPointer toItem, NSLayoutAttribute otherAttribute, double multiplier,
                                       double constant)
    : items_{item.item, toItem.item}, attributes_{attribute, otherAttribute}, relation_(relatedBy),
      multiplier_(multiplier), constant_(constant)
{
    // The items list the constraints that name them, and the destructor takes this one out again,
    // so that they keep no dangling pointer to it.
    if (items_[0])
        items_[0]->namedBy_.push_back(this);
    // An item related to itself, such as its width to its height, gets one entry.
    if (items_[1] && items_[1] != items_[0])
        items_[1]->namedBy_.push_back(this);
}

NSLayoutConstraint::~NSLayoutConstraint()
{
    for (LayoutItem *named : items_) {
        if (named)
            std::erase(named->namedBy_, this);
    }
}

void NSLayoutConstraint::setConstant(double constant)
{
    // std::exchange() stores the new value and returns the old one, so an equal value causes no
    // refresh.
    if (constant != std::exchange(constant_, constant))
        refresh();
}

void NSLayoutConstraint::setPriority(float priority)
{
    if (priority != std::exchange(priority_, priority))
        refresh();
}

void NSLayoutConstraint::refresh()
{
    if (holder_)
        holder_->refresh(*this);
}

static int depth(const LayoutContainer *container)
{
    int depth = 0;
    for (; container; container = container->layoutParent())
        ++depth;
    return depth;
}

LayoutContainer *NSLayoutConstraint::closestContainer() const
{
    // A container counts as its own candidate, so a constraint between a view and its child lands
    // on the view itself.
    const auto containerOf = [](LayoutItem *item) {
        LayoutContainer *container = item->asContainer();
        return container ? container : item->layoutParent();
    };
    // A null second item is valid only without a second attribute; otherwise that item is gone.
    if (!items_[0] || (!items_[1] && attributes_[1] != NSLayoutAttribute::NotAnAttribute))
        return nullptr;
    LayoutContainer *one = containerOf(items_[0]), *other = items_[1] ? containerOf(items_[1]) : one;
    // Bring both to the same depth, then climb in step. With depths 4 and 2, `one` first goes up
    // twice. In separate trees both reach null together, and null is returned.
    int ahead = depth(one) - depth(other);
    for (; ahead > 0; --ahead)
        one = one->layoutParent();
    for (; ahead < 0; ++ahead)
        other = other->layoutParent();
    while (one != other) {
        one = one->layoutParent();
        other = other->layoutParent();
    }
    return one;
}

void NSLayoutConstraint::setActive(bool active)
{
    if (active == isActive())
        return;
    if (!active) {
        holder_->release(*this);
    } else if (LayoutContainer *holder = closestContainer()) {
        holder->addConstraint(sharedPointerTo(*this));
    } else {
        qWarning("The constraint's items have no common ancestor: %s", qPrintable(description()));
    }
}

QString NSLayoutConstraint::description() const
{
    static const char *const names[] = {
        "",
        "left",
        "right",
        "top",
        "bottom",
        "leading",
        "trailing",
        "width",
        "height",
        "centerX",
        "centerY",
        "lastBaseline",
        "firstBaseline",
        "leftMargin",
        "rightMargin",
        "topMargin",
        "bottomMargin",
        "leadingMargin",
        "trailingMargin",
        "centerXWithinMargins",
        "centerYWithinMargins",
    };
    const auto side = [](const LayoutItem *item, NSLayoutAttribute attribute) {
        return (item ? item->typeName() : QStringLiteral("(gone)")) + '.' + names[int(attribute)];
    };
    static const char *const relations[] = {"<=", "==", ">="};
    QString text = side(items_[0], attributes_[0]) + ' ' + relations[int(relation_)];
    if (attributes_[1] != NSLayoutAttribute::NotAnAttribute) {
        text += ' ' + side(items_[1], attributes_[1]);
        if (multiplier_ != 1)
            text += QStringLiteral(" * %1").arg(multiplier_);
        // The sign becomes the operator: -8 prints as " - 8", not as " + -8".
        if (constant_ != 0)
            text += (constant_ < 0 ? " - " : " + ") + QString::number(std::abs(constant_));
    } else {
        text += ' ' + QString::number(constant_);
    }
    if (priority_ != UILayoutPriorityRequired)
        text += QStringLiteral(" @%1").arg(priority_);
    return identifier_.isEmpty() ? text : QStringLiteral("%1 (%2)").arg(identifier_, text);
}

// Solves the relation for the first attribute, so the first multiplier must not be zero: 2 * a + 4
// == b + 10 becomes a == b * 0.5 + 3.
LayoutEquation::LayoutEquation(const LayoutTerm &first, NSLayoutRelation relation, const LayoutTerm &second)
    : constraint_(std::make_shared<NSLayoutConstraint>(first.item, first.attribute, relation, second.item,
                                                       second.attribute, second.multiplier / first.multiplier,
                                                       (second.constant - first.constant) / first.multiplier))
{
}

// The returned copy shares the constraint, so the priority also changes for equations copied
// earlier.
LayoutEquation LayoutEquation::withPriority(float priority) const
{
    constraint_->setPriority(priority);
    return *this;
}

LayoutEquation LayoutEquation::withIdentifier(const QString &identifier) const
{
    constraint_->setIdentifier(identifier);
    return *this;
}

LayoutConstraints activate(LayoutConstraints constraints)
{
    for (const auto &constraint : constraints)
        constraint->setActive(true);
    return constraints;
}

void deactivate(const LayoutConstraints &constraints)
{
    // setActive() returns early for constraints that are already inactive, so a list can be passed
    // twice.
    for (const auto &constraint : constraints)
        constraint->setActive(false);
}
