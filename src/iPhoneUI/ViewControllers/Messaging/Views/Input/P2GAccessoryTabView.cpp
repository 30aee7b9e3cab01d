/*
 * Shows a bar of tabs above its own top edge and, within its bounds, the view of the selected tab
 * or a prompt when none is selected. The selected index, -1 for none, and the collapsed flag are
 * the whole state, and showSelection() derives visibility and height from them after each change.
 * tabs_ and tabViews_ run in parallel and are rebuilt together in setTabs(). The delegate hears of
 * taps, but not of selections made by code.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GAccessoryTabView.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RoundedCorners.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <QPainter>

static constexpr double tabWidth = 60, gapBetweenTabs = 1, promptHeight = 44;

P2GTabCell::P2GTabCell(const P2GAccessoryTab &tab, bool isLast)
    : isLast_(isLast), titleLabel_(styledLabel(resvanaFontWithSize(16), resvanaGrayColor02()))
{
    titleLabel_->setText(tab.glyph);
    titleLabel_->setTextAlignment(TextAlignment::Center);
    // The glyph is only a symbol, so the cell itself speaks, with the tab's name.
    titleLabel_->setIsAccessibilityElement(false);
    addSubview(titleLabel_);
    setAccessibilityLabel(tab.name);
    // Screen reader users need the label in every variant.
    trackExposure("ios_accessibility_updates");
}

void P2GTabCell::setSelected(bool selected)
{
    PressableControl::setSelected(selected);
    titleLabel_->setTextColor(selected ? resvanaBrightBlueColor() : resvanaGrayColor02());
    // The background depends on the selection and is painted in drawRect(), so it needs a redraw.
    setNeedsDisplay();
}

void P2GTabCell::layoutSubviews()
{
    PressableControl::layoutSubviews();
    titleLabel_->setFrame(bounds());
}

void P2GTabCell::drawRect(QPainter &painter, const QRectF &)
{
    // Only the last tab has a rounded corner, the upper one at the outer end of the bar: right
    // normally, left in a right-to-left layout.
    const unsigned corner = !isLast_ ? 0u : isRightToLeft() ? RectCornerTopLeft : RectCornerTopRight;
    painter.setRenderHint(QPainter::Antialiasing);
    // The view below covers the added point. An edge between two pixels would show as a line.
    painter.fillPath(roundedCornersPath(bounds().adjusted(0, 0, 0, 1), corner, {4, 4}),
                     isSelected() ? resvanaGrayColor04() : resvanaGrayColor05());
}

P2GAccessoryTabView::P2GAccessoryTabView()
    : cellsContainerView_(std::make_shared<UIView>()),
      unselectedView_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0))
{
    setTranslatesAutoresizingMaskIntoConstraints(false);
    showTranslation(*unselectedView_, "ios_p2g_dashboard_area_send_request");
    unselectedView_->setTextAlignment(TextAlignment::Center);
    unselectedView_->setBackgroundColor(resvanaGrayColor04());
    unselectedView_->setAccessibilityTraits(TraitButton);
    // Labels ignore touches by default, and the tap below would never arrive.
    unselectedView_->setUserInteractionEnabled(true);
    unselectedView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (delegate_)
            delegate_->accessoryTabViewDidTapUnselectedView(*this);
    }));
    addConstrainedSubviews(*this, {cellsContainerView_, unselectedView_});
    // The bar's bottom is tied to this view's top, so it lies outside the bounds; pointInside()
    // makes up for that. It has no trailing constraint and is as wide as its tabs: three take 3 *
    // 60 + 2 * 1 = 182.
    activate({
        cellsContainerView_->leading() == leading(),
        cellsContainerView_->bottom() == top(),
        cellsContainerView_->height() == tabBarHeight,
        unselectedView_->leading() == leading(),
        unselectedView_->trailing() == trailing(),
        unselectedView_->top() == top(),
        unselectedView_->height() >= promptHeight,
    });
    // Sets the first height constraint; with no tabs yet, the prompt is shown.
    showSelection();
}

void P2GAccessoryTabView::setTabs(std::vector<P2GAccessoryTab> tabs)
{
    // The old views must leave while tabs_ still lists them.
    for (const P2GAccessoryTab &tab : tabs_)
        tab.view->removeFromSuperview();
    removeAllSubviews(*cellsContainerView_);
    tabViews_.clear();
    tabs_ = std::move(tabs);

    for (int index = 0; index < int(tabs_.size()); ++index) {
        const P2GAccessoryTab &tab = tabs_[size_t(index)];
        addConstrainedSubviews(*this, {tab.view});
        // The bottom is left open here. showSelection() ties it for the one view that is shown, so
        // hidden tabs don't affect the height.
        activate({tab.view->leading() == leading(), tab.view->trailing() == trailing(), tab.view->top() == top()});
        const auto cell = std::make_shared<P2GTabCell>(tab, index + 1 == int(tabs_.size()));
        cell->onTap([this, index] { tabTapped(index); });
        activate({cell->width() == tabWidth});
        tabViews_.push_back(cell);
    }
    addFillingSubview(*cellsContainerView_, rowOf({tabViews_.begin(), tabViews_.end()}, gapBetweenTabs));
    // The first tab is selected, if there is one. The display is refreshed even if the index is
    // the same as before, because the views are new.
    indexOfSelectedView_ = tabs_.empty() ? -1 : 0;
    showSelection();
}

std::shared_ptr<UIView> P2GAccessoryTabView::selectedView() const
{
    return indexOfSelectedView_ < 0 ? nullptr : tabs_[size_t(indexOfSelectedView_)].view;
}

void P2GAccessoryTabView::selectViewAtIndex(int index)
{
    // The caller must pass a valid index; deselectAll() is the way to select none.
    Q_ASSERT(index >= 0 && index < int(tabs_.size()));
    if (std::exchange(indexOfSelectedView_, index) != index)
        showSelection();
}

void P2GAccessoryTabView::deselectAll()
{
    if (std::exchange(indexOfSelectedView_, -1) != -1)
        showSelection();
}

// The selection survives collapsing, so expanding shows the same tab again.
void P2GAccessoryTabView::setCollapsed(bool collapsed)
{
    if (std::exchange(collapsed_, collapsed) != collapsed)
        showSelection();
}

void P2GAccessoryTabView::showSelection()
{
    const std::shared_ptr<UIView> selected = selectedView();
    for (int index = 0; index < int(tabs_.size()); ++index) {
        tabs_[size_t(index)].view->setHidden(collapsed_ || index != indexOfSelectedView_);
        tabViews_[size_t(index)]->setSelected(index == indexOfSelectedView_);
    }
    unselectedView_->setHidden(collapsed_ || selected);
    cellsContainerView_->setHidden(collapsed_);

    // The old constraint goes first, since a height of 0 would conflict with one that follows the
    // content.
    deactivate(heightConstraints_);
    UIView &shown = selected ? *selected : *unselectedView_;
    heightConstraints_ = activate({collapsed_ ? height() == 0 : shown.bottom() == bottom()});
    invalidateIntrinsicContentSize();
}

void P2GAccessoryTabView::tabTapped(int index)
{
    // Selected before the delegate is told, so that it finds the new state. It is also told of a
    // tap on the tab that is already selected.
    selectViewAtIndex(index);
    if (delegate_)
        delegate_->accessoryTabViewDidSelectViewAtIndex(*this, index);
}

bool P2GAccessoryTabView::pointInside(const QPointF &point, const UIEvent *event) const
{
    // Without the second test, taps on the bar would be lost, as it lies above the bounds. Its
    // frame is in this view's coordinates, like the point, because it is a direct subview.
    return UIView::pointInside(point, event)
        || (!cellsContainerView_->isHidden() && cellsContainerView_->frame().contains(point));
}
