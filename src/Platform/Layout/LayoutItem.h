#pragma once

#include "Platform/Layout/LayoutAnchor.h"

#include <concepts>
#include <vector>

class LayoutContainer;

// A view or a layout guide that constraints can refer to.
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

    // Deactivates the constraints that refer to this item, except those owned by `kept` or its descendants.
    void deactivateConstraints(const LayoutContainer *kept = nullptr);
    bool isConstrained() const { return !namedBy_.empty(); }
    // Call when the item's margins or baselines have changed.
    void refreshConstraints();

private:
    friend class NSLayoutConstraint;

    std::vector<NSLayoutConstraint *> namedBy_;
};

// Accepts a raw or shared pointer to a view or guide.
struct LayoutItemPointer
{
    LayoutItemPointer(LayoutItem *item = nullptr) : item(item) {}
    template <std::derived_from<LayoutItem> T>
    LayoutItemPointer(const std::shared_ptr<T> &item) : item(item.get())
    {
    }

    LayoutItem *item;
};
