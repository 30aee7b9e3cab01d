#pragma once

#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "ServerDrivenViews/Views/SSVFloatingLayoutSubview.h"

// A component that stacks the views of its outlet "contentSubviews" in three groups: a main column, a column that
// floats at the trailing side and narrows the main views beside it, and views that start below both.
//
// The constraints are made once, at loading. Margins follow collapsed views when an enclosing component rebinds.
class SSVFloatingLayoutContainerView : public SSVContainerView
{
public:
    using SSVContainerView::SSVContainerView;
    const Fields &fields() const override;

    void rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects) override;
    void layoutSubviews() override;

protected:
    void didLoadServerSideView() override;

    std::vector<std::shared_ptr<UIView>> contentSubviews_;

private:
    using Subview = SSVFloatingLayoutSubview;

    struct Group
    {
        std::vector<std::shared_ptr<Subview>> views;
        LayoutConstraints connectingConstraints;        // below each view but the last
        std::shared_ptr<NSLayoutConstraint> aboveClear; // between the last view and the clear group

        std::vector<Subview *> visibleViews() const;
        void updateMargins(const Subview *firstClearView) const;
    };

    Group presentContentSubviews(Subview::FloatingMode mode);
    void pinTopAndBottomEdgesOfViewsInCollections();
    void updateVisibleViewsMargins();
    double leadingOffsetForView(const UIView &view) const;

    Group main_, floatingRight_, floatingClear_;
    LayoutConstraints mainViewsTrailingConstraints_;
};
