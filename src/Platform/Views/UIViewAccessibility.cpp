/*
 * Keeps the accessibility properties of a view in a separate record attached to it, rather than in
 * fields of the view. Setters write through attached(), while getters read through
 * ownAccessibility(), which works whether or not a record exists. Element flag, label, value and
 * traits fall back to the virtual defaults of the subclass until they are set.
 */
#include "Platform/Views/Gestures/UIGestureRecognizer.h"
#include "Platform/Views/UIView.h"

struct UIView::Accessibility
{
    // Empty means never set, which differs from set to nothing: an empty label or zero traits
    // still replace the default.
    std::optional<bool> isElement;
    std::optional<QString> label, value;
    std::optional<unsigned> traits;
    QString hint, identifier;
    bool elementsHidden = false;
    bool isModal = false;
};

const UIView::Accessibility &UIView::ownAccessibility() const
{
    // One shared record of unset values, so that reading a view that has no record of its own
    // doesn't attach one.
    static const Accessibility none;
    const auto *own = attachedIfAny<Accessibility>();
    return own ? *own : none;
}

bool UIView::isAccessibilityElement() const
{
    const auto &own = ownAccessibility().isElement;
    return own ? *own : isElementByDefault();
}

void UIView::setIsAccessibilityElement(bool isElement)
{
    attached<Accessibility>().isElement = isElement;
}

QString UIView::accessibilityLabel() const
{
    const auto &own = ownAccessibility().label;
    return own ? *own : defaultAccessibilityLabel();
}

void UIView::setAccessibilityLabel(const QString &label)
{
    attached<Accessibility>().label = label;
}

QString UIView::accessibilityValue() const
{
    const auto &own = ownAccessibility().value;
    return own ? *own : defaultAccessibilityValue();
}

void UIView::setAccessibilityValue(const QString &value)
{
    attached<Accessibility>().value = value;
}

QString UIView::accessibilityHint() const
{
    return ownAccessibility().hint;
}

void UIView::setAccessibilityHint(const QString &hint)
{
    attached<Accessibility>().hint = hint;
}

unsigned UIView::accessibilityTraits() const
{
    const auto &own = ownAccessibility().traits;
    return own ? *own : defaultAccessibilityTraits();
}

void UIView::setAccessibilityTraits(unsigned traits)
{
    attached<Accessibility>().traits = traits;
}

QString UIView::accessibilityIdentifier() const
{
    return ownAccessibility().identifier;
}

void UIView::setAccessibilityIdentifier(const QString &identifier)
{
    attached<Accessibility>().identifier = identifier;
}

bool UIView::accessibilityElementsHidden() const
{
    return ownAccessibility().elementsHidden;
}

void UIView::setAccessibilityElementsHidden(bool elementsHidden)
{
    attached<Accessibility>().elementsHidden = elementsHidden;
}

bool UIView::accessibilityViewIsModal() const
{
    return ownAccessibility().isModal;
}

void UIView::setAccessibilityViewIsModal(bool isModal)
{
    attached<Accessibility>().isModal = isModal;
}

bool UIView::accessibilityActivate()
{
    // The first recognizer that reports success ends the search, so one activation doesn't trigger
    // several recognizers.
    for (const auto &recognizer : recognizers_) {
        if (recognizer->activate())
            return true;
    }
    return false;
}
