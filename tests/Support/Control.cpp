#include "Support/Control.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

QString Control::name() const
{
    return view_->accessibilityLabel();
}

QString Control::value() const
{
    return view_->accessibilityValue();
}

bool Control::isEnabled() const
{
    return !(view_->accessibilityTraits() & TraitNotEnabled);
}

bool Control::isSelected() const
{
    return view_->accessibilityTraits() & TraitSelected;
}

QRectF Control::frame() const
{
    return accessibleFrame(*view_);
}

Control Control::find(const ViewQuery &query) const
{
    const std::vector<Control> found = findAll(query);
    if (found.empty())
        fail(QStringLiteral("Can't find %1 in \"%2\"").arg(query.description(), name()));
    return found.front();
}

std::vector<Control> Control::findAll(const ViewQuery &query) const
{
    std::vector<Control> found;
    for (const auto &view : query.findIn({view_.get()}))
        found.emplace_back(*driver_, view);
    return found;
}

void Control::tap() const
{
    view_->scrollIntoView(view_->bounds());
    driver_->settle();
    const QPointF middle = frame().center();
    const UIView *hit = UIApplication::shared().hitTest(middle);
    if (!hit || !(hit->isDescendantOf(view_.get()) || view_->isDescendantOf(hit)))
        fail(QStringLiteral("\"%1\" can't be tapped").arg(name()));
    driver_->tap(middle);
    driver_->settle();
}

void Control::type(const QString &text) const
{
    tap();
    driver_->type(text);
}

void Control::increase() const
{
    view_->accessibilityIncrement();
    driver_->settle();
}

void Control::decrease() const
{
    view_->accessibilityDecrement();
    driver_->settle();
}
