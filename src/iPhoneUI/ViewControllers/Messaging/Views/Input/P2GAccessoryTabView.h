#pragma once

#include "Platform/Controls/PressableControl.h"

class P2GAccessoryTabView;
class UILabel;

class P2GAccessoryTabViewDelegate
{
public:
    virtual ~P2GAccessoryTabViewDelegate() = default;
    // The guest has tapped a tab, which may have been selected already.
    virtual void accessoryTabViewDidSelectViewAtIndex(P2GAccessoryTabView &, int index) = 0;
    // The guest has tapped the prompt that is shown while no tab is selected.
    virtual void accessoryTabViewDidTapUnselectedView(P2GAccessoryTabView &) {}
};

struct P2GAccessoryTab
{
    QString glyph; // of the icon font
    QString name;  // for assistive technology
    std::shared_ptr<UIView> view;
};

// One tab of P2GAccessoryTabView.
class P2GTabCell : public PressableControl
{
public:
    // Only the last tab has a rounded corner.
    P2GTabCell(const P2GAccessoryTab &tab, bool isLast);

    void setSelected(bool selected) override;
    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    const bool isLast_;
    const std::shared_ptr<UILabel> titleLabel_;
};

// Shows one of several views, and tabs to choose it above the top edge. It is as high as the selected view, which suits
// an input accessory view.
class P2GAccessoryTabView : public UIView
{
public:
    static constexpr double tabBarHeight = 38;

    P2GAccessoryTabView();

    void setDelegate(Weak<P2GAccessoryTabViewDelegate> delegate) { delegate_ = std::move(delegate); }
    // Selects the first tab.
    void setTabs(std::vector<P2GAccessoryTab> tabs);

    // Null without a selected tab.
    std::shared_ptr<UIView> selectedView() const;
    int indexOfSelectedView() const { return indexOfSelectedView_; } // -1 without one
    void selectViewAtIndex(int index);
    // Shows a prompt in place of the views.
    void deselectAll();
    // Without height, tabs and content.
    bool isCollapsed() const { return collapsed_; }
    void setCollapsed(bool collapsed);

    bool pointInside(const QPointF &point, const UIEvent *event) const override;

protected:
    void subviewContentSizeChanged() override { invalidateIntrinsicContentSize(); }

private:
    void showSelection();
    void tabTapped(int index);

    Weak<P2GAccessoryTabViewDelegate> delegate_;
    std::vector<P2GAccessoryTab> tabs_;
    std::vector<std::shared_ptr<P2GTabCell>> tabViews_;
    const std::shared_ptr<UIView> cellsContainerView_;
    const std::shared_ptr<UILabel> unselectedView_;
    LayoutConstraints heightConstraints_;
    int indexOfSelectedView_ = -1;
    bool collapsed_ = false;
};
