/*
 * Lets a constraint be written as an equation between anchors, such as `a.width <= b.width * 0.5 +
 * 2`. Arithmetic on an anchor yields a changed copy of its term, so the anchor itself can be used
 * again. A comparison operator ends the expression: it hands both terms and the relation to
 * LayoutEquation, which converts implicitly to the shared constraint. The kind is a template
 * argument, so comparing a horizontal with a vertical anchor doesn't compile.
 */
#pragma once

#include <QString>

#include <memory>

class LayoutItem;
class NSLayoutConstraint;

enum class NSLayoutAttribute {
    NotAnAttribute,
    Left,
    Right,
    Top,
    Bottom,
    Leading,
    Trailing,
    Width,
    Height,
    CenterX,
    CenterY,
    LastBaseline,
    FirstBaseline,
    LeftMargin,
    RightMargin,
    TopMargin,
    BottomMargin,
    LeadingMargin,
    TrailingMargin,
    CenterXWithinMargins,
    CenterYWithinMargins
};

enum class NSLayoutRelation { LessThanOrEqual, Equal, GreaterThanOrEqual };

// One side of an equation: `other.height() * 0.5 + 2`.
struct LayoutTerm
{
    // Null for a plain number, whose value is then in `constant`.
    LayoutItem *item = nullptr;
    NSLayoutAttribute attribute = NSLayoutAttribute::NotAnAttribute;
    double multiplier = 1;
    double constant = 0;
};

// The result of an equation: an inactive constraint.
class LayoutEquation
{
public:
    LayoutEquation(const LayoutTerm &first, NSLayoutRelation relation, const LayoutTerm &second);

    LayoutEquation withPriority(float priority) const;
    LayoutEquation withIdentifier(const QString &identifier) const;
    operator std::shared_ptr<NSLayoutConstraint>() const { return constraint_; }

private:
    std::shared_ptr<NSLayoutConstraint> constraint_;
};

enum class LayoutAnchorKind { Horizontal, Vertical, Size };

// An edge, centre or dimension of a layout item. Only anchors of the same kind can be related.
template <LayoutAnchorKind kind>
class LayoutAnchor : public LayoutTerm
{
public:
    LayoutAnchor(LayoutItem *item, NSLayoutAttribute attribute) : LayoutTerm{item, attribute, 1, 0} {}
    // Implicit, so that a number can stand on either side of a comparison: `height == 40` turns 40
    // into a term with no item and constant 40.
    LayoutAnchor(double size)
        requires(kind == LayoutAnchorKind::Size)
        : LayoutTerm{nullptr, NSLayoutAttribute::NotAnAttribute, 1, size}
    {
    }

    friend LayoutAnchor operator+(LayoutAnchor anchor, double distance)
    {
        anchor.constant += distance;
        return anchor;
    }
    friend LayoutAnchor operator-(const LayoutAnchor &anchor, double distance) { return anchor + -distance; }
    friend LayoutAnchor operator*(LayoutAnchor anchor, double factor)
        requires(kind == LayoutAnchorKind::Size)
    {
        // The constant is scaled too, as in ordinary algebra: `(width + 4) * 0.5` has multiplier
        // 0.5 and constant 2, whereas `width * 0.5 + 4` keeps 4.
        anchor.multiplier *= factor;
        anchor.constant *= factor;
        return anchor;
    }

    friend LayoutEquation operator==(const LayoutAnchor &a, const LayoutAnchor &b)
    {
        return {a, NSLayoutRelation::Equal, b};
    }
    friend LayoutEquation operator<=(const LayoutAnchor &a, const LayoutAnchor &b)
    {
        return {a, NSLayoutRelation::LessThanOrEqual, b};
    }
    friend LayoutEquation operator>=(const LayoutAnchor &a, const LayoutAnchor &b)
    {
        return {a, NSLayoutRelation::GreaterThanOrEqual, b};
    }
};

using LayoutXAnchor = LayoutAnchor<LayoutAnchorKind::Horizontal>;
using LayoutYAnchor = LayoutAnchor<LayoutAnchorKind::Vertical>;
using LayoutDimension = LayoutAnchor<LayoutAnchorKind::Size>;
