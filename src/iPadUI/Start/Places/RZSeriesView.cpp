/*
 * Builds and places the views of a horizontal strip of titled groups. A reload only marks the
 * strip as out of date, and the next layout pass asks the layout for places and the data source
 * for views. Frames are worked out again on each pass, whether or not the views were rebuilt, so
 * titles can follow the scroll position. Taps on cells go to the actions handler with the cell's
 * index path.
 */
#include "iPadUI/Start/Places/RZSeriesView.h"

#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZSeriesView::RZSeriesView(const QRectF &frame) : RZScrollView(frame)
{
    setShowsHorizontalScrollIndicator(false);
    setAlwaysBounceHorizontal(true);
}

void RZSeriesView::setLayout(const std::shared_ptr<RZSeriesViewLayout> &layout)
{
    layout_ = layout;
    layout->setSeriesView(this);
    reload();
}

void RZSeriesView::reload()
{
    isOutOfDate_ = true;
    setNeedsLayout();
}

void RZSeriesView::layoutSubviews()
{
    RZScrollView::layoutSubviews();
    // Returning before the flag is cleared keeps a reload pending until both the layout and the
    // data source are there.
    if (!layout_ || !dataSource_)
        return;
    // The exchange clears the flag. When it was set, the layout isn't asked about the bounds, as
    // the rebuild is due anyway.
    if (std::exchange(isOutOfDate_, false) || layout_->shouldRecalculateLayoutForBoundsChange(bounds()))
        makeElements();
    for (const Element &element : elements_)
        element.view->setFrame(frameOf(element));
}

void RZSeriesView::makeElements()
{
    for (const Element &element : std::exchange(elements_, {}))
        element.view->removeFromSuperview();
    // Has to run before the places are read below.
    layout_->recalculateLayout();
    double width = 0;
    for (const RZGalleryLayoutElement &place : layout_->elementsInRect(bounds())) {
        const bool isCell = place.kind == RZGalleryLayoutElementKind::Cell;
        elements_.push_back({place, isCell ? makeCell(place.indexPath) : makeTitle(place.indexPath.section)});
        addSubview(elements_.back().view);
        // Ends up as the right edge of the last place, or 0 for an empty strip. frameOf needs the
        // resulting content size to mirror frames.
        width = place.frame.right();
    }
    setContentSize({width, bounds().height()});
}

std::shared_ptr<UIView> RZSeriesView::makeCell(const IndexPath &path)
{
    const auto cell = dataSource_->seriesViewViewForElement(*this, path);
    // The path is captured by value. It stays right because a rebuild replaces the cells along
    // with their recognizers.
    cell->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this, path] {
        if (actionsHandler_)
            actionsHandler_->seriesViewDidSelectElement(*this, path);
    }));
    return cell;
}

std::shared_ptr<UIView> RZSeriesView::makeTitle(int group)
{
    const auto title =
        styledLabel(dataSource_->seriesViewTitleForGroup(*this, group), resvanaSubtitle(), resvanaNavyBlueColor03());
    title->setAccessibilityTraits(TraitHeader);
    return title;
}

// The layout measures from the leading edge.
QRectF RZSeriesView::frameOf(const Element &element) const
{
    // A header's place limits where its title may slide. With a place from 0 to 500 and a title
    // 100 wide, an offset of 200 puts the title at 216, while 450 would give 466 and is held at
    // 400, so the title leaves with its group. Capping the width at that of the place keeps the
    // clamp's lower bound from passing its upper one.
    QRectF frame = element.place.frame;
    if (element.place.kind == RZGalleryLayoutElementKind::Header) {
        constexpr double margin = 16;
        const double width = std::min(element.view->intrinsicContentSize().width(), frame.width());
        const double inSight = contentOffsetRespectingLayoutDirection().x() + margin;
        frame = {std::clamp(inSight, frame.left(), frame.right() - width), frame.top(), width, frame.height()};
    }
    // Mirrors the frame. With content 1000 wide, a left edge of 30 becomes a right edge of 970.
    // Content narrower than the view is mirrored within the view's width, so it starts at the
    // right edge.
    if (layoutDirection() == RZLayoutDirection::RightToLeft)
        frame.moveRight(std::max(contentSize().width(), bounds().width()) - frame.left());
    return frame;
}
