#pragma once

#include "Platform/Layout/LayoutAnchor.h"

#include <concepts>
#include <vector>

class LayoutContainer;

// Something that constraints place: a view, or a guide in one.
class LayoutItem
{
public:
    LayoutItem(const LayoutItem &) = delete;
    LayoutItem &operator=(const LayoutItem &) = delete;

    LayoutXAnchor leading() { return {this, NSLayoutAttribute::Leading}; }
    LayoutXAnchor trailing() { return {this, NSLayoutAttribute::Trailing}; }
    LayoutXAnchor left() { return {this, NSLayoutAttribute::Left}; }
    LayoutXAnchor right() { return {this, NSLayoutAttribute::Right}; }
    LayoutXAnchor centerX() { return {this, NSLayoutAttribute::CenterX}; }
    LayoutYAnchor top() { return {this, NSLayoutAttribute::Top}; }
    LayoutYAnchor bottom() { return {this, NSLayoutAttribute::Bottom}; }
    LayoutYAnchor centerY() { return {this, NSLayoutAttribute::CenterY}; }
    LayoutYAnchor firstBaseline() { return {this, NSLayoutAttribute::FirstBaseline}; }
    LayoutYAnchor lastBaseline() { return {this, NSLayoutAttribute::LastBaseline}; }
    LayoutDimension width() { return {this, NSLayoutAttribute::Width}; }
    LayoutDimension height() { return {this, NSLayoutAttribute::Height}; }

    // For logs.
    QString typeName() const;

    // The view in whose coordinates it is placed.
    virtual LayoutContainer *layoutParent() const = 0;
    virtual LayoutContainer *asContainer() { return nullptr; }

protected:
    LayoutItem() = default;
    ~LayoutItem();

    // Ends the constraints that name this item, except those held by `kept` or by a view in it.
    void deactivateConstraints(const LayoutContainer *kept = nullptr);
    bool isConstrained() const { return !namedBy_.empty(); }
    // For when something else than its place has changed that constraints take from this item: margins, baselines.
    void refreshConstraints();

private:
    friend class NSLayoutConstraint;

    std::vector<NSLayoutConstraint *> namedBy_;
};

// Takes a view or guide as a pointer of either kind.
struct LayoutItemPointer
{
    LayoutItemPointer(LayoutItem *item = nullptr) : item(item) {}
    template <std::derived_from<LayoutItem> T>
    LayoutItemPointer(const std::shared_ptr<T> &item) : item(item.get())
    {
    }

    LayoutItem *item;
};
