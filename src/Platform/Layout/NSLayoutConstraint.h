#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Layout/LayoutItem.h"

#include <array>

constexpr float UILayoutPriorityRequired = 1000;
constexpr float UILayoutPriorityDefaultHigh = 750;
constexpr float UILayoutPriorityDefaultLow = 250;
constexpr float UILayoutPriorityFittingSizeLevel = 50;

// first attribute = second attribute * multiplier + constant, or "at most", or "at least".
class NSLayoutConstraint : public Object
{
public:
    // With a null second item, the first item's dimension is related to the constant.
    NSLayoutConstraint(LayoutItemPointer item, NSLayoutAttribute attribute, NSLayoutRelation relatedBy,
                       LayoutItemPointer toItem, NSLayoutAttribute otherAttribute, double multiplier, double constant);
    ~NSLayoutConstraint() override;

    // Null once the item has been destroyed.
    LayoutItem *firstItem() const { return items_[0]; }
    LayoutItem *secondItem() const { return items_[1]; }
    NSLayoutAttribute firstAttribute() const { return attributes_[0]; }
    NSLayoutAttribute secondAttribute() const { return attributes_[1]; }
    NSLayoutRelation relation() const { return relation_; }
    double multiplier() const { return multiplier_; }
    double constant() const { return constant_; }
    void setConstant(double constant);
    float priority() const { return priority_; }
    void setPriority(float priority);
    // Identifies the constraint in logs.
    const QString &identifier() const { return identifier_; }
    void setIdentifier(const QString &identifier) { identifier_ = identifier; }
    QString description() const;

    bool isActive() const { return holder_; }
    // Installs the constraint on the items' closest common ancestor. Without one, it logs a warning and stays inactive.
    void setActive(bool active);

private:
    friend class LayoutContainer;
    friend class LayoutEngine;
    friend class LayoutItem;

    void refresh();
    // The closest common ancestor of both items; null if there is none or an item has been destroyed.
    LayoutContainer *closestContainer() const;

    std::array<LayoutItem *, 2> items_;
    std::array<NSLayoutAttribute, 2> attributes_;
    NSLayoutRelation relation_;
    double multiplier_;
    double constant_;
    float priority_ = UILayoutPriorityRequired;
    QString identifier_;
    LayoutContainer *holder_ = nullptr;
    quint64 age_ = 0; // activation order
};

using LayoutConstraints = std::vector<std::shared_ptr<NSLayoutConstraint>>;

// Returns the constraints, so that the caller can deactivate them later.
LayoutConstraints activate(LayoutConstraints constraints);
void deactivate(const LayoutConstraints &constraints);
