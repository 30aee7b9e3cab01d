/*
 * Declares a container that holds an ordered list of views and the settings by which they are
 * lined up. Setters and list changes don't move anything themselves: they mark the arrangement as
 * outdated, and updateConstraints() later replaces the generated constraints. The list is separate
 * from the subviews, so a view can be a subview without being arranged.
 */
#pragma once

#include "Platform/Views/UIView.h"

#include <unordered_map>

enum class UIStackViewDistribution { Fill, FillEqually, FillProportionally, EqualSpacing, EqualCentering };

enum class UIStackViewAlignment {
    Fill,
    Leading,
    FirstBaseline,
    Center,
    Trailing,
    LastBaseline,
    // These share the values of Leading and Trailing, so code that tests for one covers the other
    // too.
    Top = Leading,
    Bottom = Trailing
};

// Lays out views in a row or a column with generated constraints. Hidden views take no space.
class UIStackView : public UIView
{
public:
    explicit UIStackView(std::vector<std::shared_ptr<UIView>> arrangedSubviews = {});

    const std::vector<std::shared_ptr<UIView>> &arrangedSubviews() const { return arranged_; }
    // For a view that is already arranged, the index is one too high after its removal; it is
    // clamped, and the view moves to the end.
    void addArrangedSubview(const std::shared_ptr<UIView> &view) { insertArrangedSubview(view, arranged_.size()); }
    void insertArrangedSubview(std::shared_ptr<UIView> view, size_t atIndex);
    // The view stays a subview.
    void removeArrangedSubview(std::shared_ptr<UIView> view);

    UILayoutConstraintAxis axis() const { return axis_; }
    void setAxis(UILayoutConstraintAxis axis) { set(axis_, axis); }
    UIStackViewDistribution distribution() const { return distribution_; }
    void setDistribution(UIStackViewDistribution distribution) { set(distribution_, distribution); }
    UIStackViewAlignment alignment() const { return alignment_; }
    void setAlignment(UIStackViewAlignment alignment) { set(alignment_, alignment); }
    double spacing() const { return spacing_; }
    void setSpacing(double spacing) { set(spacing_, spacing); }
    // Lays out the views inside the layout margins instead of the bounds.
    void setLayoutMarginsRelativeArrangement(bool keepsToMargins) { set(keepsToMargins_, keepsToMargins); }

    void updateConstraints() override;
    LayoutContainer *viewForFirstBaselineLayout() override;
    LayoutContainer *viewForLastBaselineLayout() override;

protected:
    void willRemoveSubview(UIView &view) override;
    void subviewContentSizeChanged() override;

private:
    using Attribute = NSLayoutAttribute;

    // Setting the value a property already has costs nothing, since only a real change leads to a
    // rebuild.
    template <class T>
    void set(T &member, T value)
    {
        if (std::exchange(member, value) != value)
            arrangementChanged();
    }
    void arrangementChanged();
    std::vector<UIView *> visibleSubviews() const;
    LayoutItem *area();
    void arrangeAlong(const std::vector<UIView *> &views);
    void arrangeAcross(const std::vector<UIView *> &views);
    void tie(LayoutItem *item, Attribute attribute, NSLayoutRelation relation, LayoutItem *toItem,
             Attribute otherAttribute, double constant = 0, float priority = UILayoutPriorityRequired,
             double multiplier = 1);

    // The order here is the order of the layout; that of the subviews decides what is drawn on
    // top.
    std::vector<std::shared_ptr<UIView>> arranged_;
    // Has an entry for each arranged view. The keys don't own the views, so an entry must go when
    // its view leaves the list.
    std::unordered_map<const UIView *, Subscription> visibilityChanges_;
    // Only what the last rebuild generated. Constraints that others set on the views are not in
    // here and survive a rebuild.
    LayoutConstraints constraints_;
    // One guide for each pair of neighbours with EqualSpacing or EqualCentering, otherwise empty.
    std::vector<std::shared_ptr<UILayoutGuide>> gaps_;
    UILayoutConstraintAxis axis_ = UILayoutConstraintAxis::Horizontal;
    UIStackViewDistribution distribution_ = UIStackViewDistribution::Fill;
    UIStackViewAlignment alignment_ = UIStackViewAlignment::Fill;
    double spacing_ = 0;
    bool keepsToMargins_ = false;
    // Starts as true so that the first update builds the constraints even if no setter was called.
    bool isOutdated_ = true;
};
