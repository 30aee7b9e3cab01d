/*
 * Implements the tree of views on top of a parallel tree of layers, which hold the geometry and
 * the look. Changes of size and hierarchy mark a view and its ancestors as needing layout; a later
 * pass updates and solves constraints, places the subviews and descends only where something is
 * marked. Insertion and removal keep the subview and sublayer lists in step and call the hooks
 * around the change in a fixed order. Hit testing, coordinate conversion, snapshots and the
 * responder chain all walk the same superview links.
 */
#include "Platform/Views/UIView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Layers/Painting/LayerPainting.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/UIGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

#include <QPainter>

#include <cmath>

namespace {

// Of sizeToFit(), which is repeated when the text size or the language changes.
struct Fitting
{
    // The space that was offered, and the size that resulted from it.
    QSizeF room, size;
};

void fit(UIView &view, const QSizeF &room)
{
    Fitting &fitting = view.attached<Fitting>();
    // A view that still has its fitted size keeps the room it was first offered. If a text offered
    // 200 × 50 shrank to 80 × 20, a second call would otherwise offer only 80 × 20, and a longer
    // text couldn't grow again. Another size means that someone has resized the view since, so the
    // new room counts.
    if (fitting.size.isNull() || fitting.size != view.bounds().size())
        fitting.room = room; // not that of an earlier text
    fitting.size = view.sizeThatFits(room);
    view.setFrame({view.frame().topLeft(), fitting.size});
}

} // namespace

UIView::UIView(const QRectF &frame, std::shared_ptr<CALayer> layer)
    : layer_(std::move(layer)), languageChanges_(UIApplication::languageChanges()),
      screenScale_(UIScreen::main().scale())
{
    layer_->setDelegate(this);
    layer_->setFrame(frame);
}

UIView::~UIView()
{
    willBeDestroyed();
    // Others may hold the layer longer than the view lives, so it must not keep a delegate that is
    // gone.
    layer_->setDelegate(nullptr);
    layer_->removeFromSuperlayer();
    for (const auto &view : std::views::reverse(subviews_)) { // see CALayer::removeFromSuperlayer()
        view->willLeaveSuperview();
        // Subviews may also be owned elsewhere and outlive this view; their plain pointer to it
        // must not dangle.
        view->superview_ = nullptr;
        view->layer_->removeFromSuperlayer();
    }
    for (const auto &recognizer : recognizers_)
        recognizer->viewDestroyed();
}

const Fields &UIView::fields() const
{
    // Built once and shared by all views. Observers use these names, and willChange() and
    // didChange() must be given the same ones.
    static const Fields table = UIResponder::fields().with({
        property("frame", &UIView::frame, &UIView::setFrame),
        property("bounds", &UIView::bounds, &UIView::setBounds),
        property("center", &UIView::center, &UIView::setCenter),
        property("transform", &UIView::transform, &UIView::setTransform),
        property("alpha", &UIView::alpha, &UIView::setAlpha),
        property("hidden", &UIView::isHidden, &UIView::setHidden),
        property("backgroundColor", &UIView::backgroundColor, &UIView::setBackgroundColor),
        property("tintColor", &UIView::tintColor, &UIView::setTintColor),
        property("tag", &UIView::tag, &UIView::setTag),
        property("userInteractionEnabled", &UIView::isUserInteractionEnabled, &UIView::setUserInteractionEnabled),
    });
    return table;
}

// Geometry

void UIView::setFrame(const QRectF &frame)
{
    // Compares the bounds rather than the frame, because subviews live in the bounds and a
    // transform can make the two sizes differ. A mere move therefore causes no layout of the
    // subviews.
    const QSizeF before = bounds().size();
    const QPointF centerBefore = center();
    willChange("frame");
    layer_->setFrame(frame);
    didChange("frame");
    if (bounds().size() != before)
        resizeSubviews(before);
    if (center() != centerBefore)
        frameWasSet();
}

void UIView::setCenter(const QPointF &center)
{
    if (this->center() == center)
        return;
    layer_->setPosition(center);
    frameWasSet();
}

void UIView::setBounds(const QRectF &bounds)
{
    const QSizeF before = this->bounds().size();
    willChange("bounds");
    layer_->setBounds(bounds);
    didChange("bounds");
    // Moving only the origin, as in scrolling, shifts what is visible but needs no new layout.
    if (bounds.size() != before)
        resizeSubviews(before);
}

// Expects the view to have its new size already; the parameter is the old one. Subviews placed by
// constraints are skipped, since the layout pass positions them.
void UIView::resizeSubviews(const QSizeF &before)
{
    setNeedsLayout();
    for (const auto &view : subviews_) {
        if (view->autoresizingMask_ != FlexibleNone && view->translatesAutoresizingMaskIntoConstraints())
            view->setFrame(autoresized(view->frame(), view->autoresizingMask_, before, bounds().size()));
    }
}

// Appearance

void UIView::setHidden(bool hidden)
{
    willChange("hidden");
    layer_->setHidden(hidden);
    didChange("hidden");
}

QColor UIView::tintColor() const
{
    using enum UIViewTintAdjustmentMode;
    QColor color;
    auto mode = Automatic;
    // Mode and colour are looked up independently, each from the nearest view that sets it. A
    // button without a colour in a red bar takes the red, and if a view further up is dimmed, the
    // red turns into the grey 87, 87, 87 with its opacity kept.
    for (const UIView *view = this; view && (mode == Automatic || !color.isValid()); view = view->superview_) {
        if (mode == Automatic)
            mode = view->tintAdjustmentMode_;
        if (!color.isValid())
            color = view->tintColor_;
    }
    if (!color.isValid())
        color = UIApplication::shared().defaultTintColor();
    const int grey = qGray(color.rgb());
    return mode == Dimmed ? QColor(grey, grey, grey, color.alpha()) : color;
}

void UIView::setTintAdjustmentMode(UIViewTintAdjustmentMode mode)
{
    if (std::exchange(tintAdjustmentMode_, mode) != mode)
        tintChanged();
}

void UIView::setTintColor(const QColor &color)
{
    if (tintColor_ == color)
        return;
    tintColor_ = color;
    tintChanged();
}

void UIView::tintChanged()
{
    tintColorDidChange();
    setNeedsDisplay();
    // Goes on even below views with their own colour, because a changed adjustment mode affects
    // them as well.
    for (const auto &view : subviews_)
        view->tintChanged();
}

void UIView::setContentMode(UIViewContentMode mode)
{
    using enum UIViewContentMode;
    // Indexed by the content mode, so the entries must stay in the order of that enumeration.
    static constexpr ContentsGravity gravities[] = {
        ContentsGravity::Resize,      ContentsGravity::ResizeAspect, ContentsGravity::ResizeAspectFill,
        ContentsGravity::Resize,      ContentsGravity::Center,       ContentsGravity::Top,
        ContentsGravity::Bottom,      ContentsGravity::Left,         ContentsGravity::Right,
        ContentsGravity::TopLeft,     ContentsGravity::TopRight,     ContentsGravity::BottomLeft,
        ContentsGravity::BottomRight,
    };
    contentMode_ = mode;
    layer_->setContentsGravity(gravities[int(mode)]);
}

void UIView::drawRect(QPainter &, const QRectF &)
{
    // Getting here means that no subclass has replaced the drawing. From then on, setNeedsLayout()
    // only requests a frame instead of a redraw.
    draws_ = false;
}

void UIView::drawInLayer(QPainter &painter)
{
    drawRect(painter, bounds());
}

// Hierarchy

// These two call the function of each view in the tree, which may change the subviews.

void UIView::treeWillMoveToWindow(UIWindow *window)
{
    willMoveToWindow(window);
    for (const auto &view : std::vector(subviews_))
        view->treeWillMoveToWindow(window);
}

void UIView::treeDidMoveToWindow()
{
    didMoveToWindow();
    for (const auto &view : std::vector(subviews_))
        view->treeDidMoveToWindow();
}

void UIView::followTextSettings()
{
    // Must come before the call below, which records the new language count and would hide the
    // difference.
    if (languageChanges_ != UIApplication::languageChanges())
        readingDirectionChanged(); // the application's follows from the language
    textSettingsMayHaveChanged();
}

void UIView::textSettingsMayHaveChanged()
{
    const UIContentSizeCategory size = preferredContentSizeCategory();
    const int language = UIApplication::languageChanges();
    // The new values are stored before any hook runs, so a hook that leads back here doesn't
    // report the same change twice.
    const bool hasNewSize = std::exchange(textSize_, size) != size;
    const bool hasNewLanguage = std::exchange(languageChanges_, language) != language;
    // Texts are as wide as a whole number of pixels, so the space for one can be too narrow with another scale.
    if (const double scale = UIScreen::main().scale(); std::exchange(screenScale_, scale) != scale)
        invalidateIntrinsicContentSize();
    if (hasNewLanguage)
        languageDidChange();
    if (hasNewSize)
        textSizeDidChange();
    if (hasNewLanguage || hasNewSize)
        setNeedsLayout();
    for (size_t i = 0; i < subviews_.size(); ++i) { // without a copy, because each view that appears comes here
        // Owning the subview for this step keeps it alive if one of its hooks removes it.
        const std::shared_ptr subview(subviews_[i]);
        // In a new superview, one that was unused hasn't received the reading direction yet.
        hasNewLanguage ? subview->textSettingsMayHaveChanged() : subview->followTextSettings();
    }
    // Fits again only if the view still has the size that sizeToFit() gave it. A size set since
    // then is left alone.
    const auto *fitting = hasNewLanguage || hasNewSize ? attachedIfAny<Fitting>() : nullptr;
    if (fitting && fitting->size == bounds().size())
        fit(*this, fitting->room);
    if (viewController_)
        viewController_->followTextSettings(hasNewSize);
}

// Takes the pointer by value: the caller's reference may point into the subview list that changes here.
void UIView::insertSubview(std::shared_ptr<UIView> view, size_t index)
{
    // A view that changes windows must give up the keyboard while it is still in its old one.
    UIWindow *const to = window();
    if (view->window() != to)
        view->endEditing(true);
    // Read only after editing has ended, because that may have taken the view out of its window.
    UIWindow *const from = view->window();
    view->willMoveToSuperview(this);
    if (from != to)
        view->treeWillMoveToWindow(to);
    // A view that merely changes its place among its siblings doesn't leave or enter its
    // superview.
    const bool isNew = view->superview_ != this;
    if (UIView *old = view->superview_) {
        if (isNew)
            view->willLeaveSuperview();
        old->willRemoveSubview(*view);
        const auto place = std::ranges::find(old->subviews_, view);
        // Taking the view out shifts the later siblings down by one. To put A before C in A, B, C,
        // the index 2 becomes 1, and the result is B, A, C.
        if (old == this && size_t(place - subviews_.begin()) < index && index <= subviews_.size())
            --index;
        old->subviews_.erase(place);
    }
    index = std::min(index, subviews_.size());
    // Sublayers without a view keep their positions among the views' layers.
    size_t layerIndex = layer_->sublayers().size() + 1;
    if (index < subviews_.size()) {
        const auto &layers = layer_->sublayers();
        layerIndex = size_t(std::ranges::find(layers, subviews_[index]->layer_) - layers.begin());
        // When the view was already here, its layer is still in the list, and the same shift
        // applies. With the layers X, a, b, c, where X has no view, moving a before c finds c at 3
        // and a at 1, so the index is 2 and the order becomes X, b, a, c.
        const auto own = std::ranges::find(layers, view->layer_);
        if (own != layers.end() && size_t(own - layers.begin()) < layerIndex)
            --layerIndex;
    }
    subviews_.insert(subviews_.begin() + ptrdiff_t(index), view);
    layer_->insertSublayer(view->layer_, layerIndex);
    view->superview_ = this;
    if (isNew)
        view->didEnterSuperview();
    view->setNeedsLayout();
    // Also marks the ancestors. The call on the subview can't be relied on for that: if it was
    // marked before it came here, its walk upwards stops at once.
    setNeedsLayout();
    // A view without its own colour inherits one, which may differ under the new superview.
    if (!view->tintColor_.isValid())
        view->tintChanged();
    if (from != to) {
        view->followTextSettings(); // they may have changed while the view was unused
        view->treeDidMoveToWindow();
    }
    view->didMoveToSuperview();
    didAddSubview(*view);
}

void UIView::addSubview(const std::shared_ptr<UIView> &view)
{
    // The index lies past the end and is clamped, so the view ends up on top even if it was a
    // subview before.
    insertSubview(view, subviews_.size() + 1);
}

void UIView::insertSubviewAbove(const std::shared_ptr<UIView> &view, const UIView *sibling)
{
    // If the sibling isn't found, the view goes on top; the same holds for insertSubviewBelow().
    const auto place = std::ranges::find(subviews_, sibling, &std::shared_ptr<UIView>::get);
    insertSubview(view, size_t(place - subviews_.begin()) + 1);
}

void UIView::insertSubviewBelow(const std::shared_ptr<UIView> &view, const UIView *sibling)
{
    const auto place = std::ranges::find(subviews_, sibling, &std::shared_ptr<UIView>::get);
    insertSubview(view, size_t(place - subviews_.begin()));
}

void UIView::bringSubviewToFront(UIView *view)
{
    const auto place = std::ranges::find(subviews_, view, &std::shared_ptr<UIView>::get);
    if (place == subviews_.end() || view == subviews_.back().get())
        return;
    // Reorders in place, without the hooks of a removal and an insertion: A, B, C becomes B, C, A.
    // The layer goes above those without a view, too.
    std::rotate(place, place + 1, subviews_.end());
    layer_->addSublayer(view->layer_);
}

void UIView::sendSubviewToBack(UIView *view)
{
    const auto place = std::ranges::find(subviews_, view, &std::shared_ptr<UIView>::get);
    if (place == subviews_.end() || view == subviews_.front().get())
        return;
    // Turns A, B, C into C, A, B. The layer goes to the very bottom, below those without a view.
    std::rotate(subviews_.begin(), place, place + 1);
    layer_->insertSublayer(view->layer_, 0);
}

void UIView::removeFromSuperview()
{
    // The superview's list may hold the last reference, and erasing it would destroy the view in
    // the middle of this function.
    const auto keptAlive = weak_from_this().lock();
    endEditing(true); // ending editing may itself remove the view
    if (!superview_)
        return;
    PluggedIn<FocusNavigation>::get().willRemove(*this);
    UIWindow *const from = window();
    willMoveToSuperview(nullptr);
    if (from)
        treeWillMoveToWindow(nullptr);
    UIView *const old = superview_;
    old->willRemoveSubview(*this);
    willLeaveSuperview();
    // Searched only now, since the hooks above may have changed the list. The step with next() and
    // base() turns the reverse iterator into a forward one to the same element.
    const auto place = std::ranges::find(std::views::reverse(old->subviews_), this, &std::shared_ptr<UIView>::get);
    old->subviews_.erase(std::next(place).base());
    layer_->removeFromSuperlayer();
    superview_ = nullptr;
    old->setNeedsLayout();
    if (from)
        treeDidMoveToWindow();
    didMoveToSuperview();
}

bool UIView::isDescendantOf(const UIView *view) const
{
    // A view counts as its own descendant, which endEditing() relies on when the view itself is
    // the one being edited.
    for (const UIView *one = this; one; one = one->superview_) {
        if (one == view)
            return true;
    }
    return false;
}

UIView *UIView::viewWithTag(int tag)
{
    if (tag_ == tag)
        return this;
    for (const auto &view : subviews_) {
        if (UIView *found = view->viewWithTag(tag))
            return found;
    }
    return nullptr;
}

// Layout

void UIView::setNeedsLayout()
{
    assertMainThread();
    needsLayout_ = true;
    // Can stop at the first marked view, because its ancestors were marked along with it. This
    // keeps repeated calls cheap.
    for (UIView *view = this; view && !view->subtreeNeedsLayout_; view = view->superview_)
        view->subtreeNeedsLayout_ = true;
    // A view that draws its own content has to draw it again for the new layout; others only need
    // to be shown.
    draws_ ? setNeedsDisplay() : layer_->requestFrame();
}

void UIView::layoutIfNeeded()
{
    updateConstraintsIfNeeded();
    solveConstraints();
    layoutTree();
}

void UIView::layoutTree()
{
    // A layout pass may invalidate an ancestor's layout, so repeat a limited number of times.
    for (int round = 0; subtreeNeedsLayout_ && round < 10; ++round) {
        if (viewController_ && needsLayout_)
            viewController_->placeBarGuides();
        updateConstraintsIfNeeded();
        if (isSolvedAlone())
            solveConstraints();
        // Both flags are cleared before the callbacks run, so a request made during the pass isn't
        // lost: if a subview invalidates this view while it is laid out, the loop takes another
        // round. The limit ends a layout that would invalidate itself forever.
        subtreeNeedsLayout_ = false;
        if (std::exchange(needsLayout_, false)) {
            const auto keptAlive = subviews_; // placing a view can end its animation, which may remove it
            placeSubviews();
            if (viewController_)
                viewController_->viewWillLayoutSubviews();
            layoutSubviews();
            if (viewController_)
                viewController_->viewDidLayoutSubviews();
        }
        // A copy, because laying out one subview may change the list.
        const auto views = subviews_;
        for (const auto &view : views)
            view->layoutTree();
    }
}

std::vector<LayoutContainer *> UIView::layoutChildren() const
{
    std::vector<LayoutContainer *> children;
    children.reserve(subviews_.size());
    for (const auto &view : subviews_)
        children.push_back(view.get());
    return children;
}

// The frame as it would be without a transform. A centre of (50, 40), a size of 20 × 10 and an
// anchor in the middle give the corner (40, 35).
QRectF UIView::placement() const
{
    const QSizeF size = bounds().size();
    const QPointF &anchor = layer_->anchorPoint();
    return {center() - QPointF(anchor.x() * size.width(), anchor.y() * size.height()), size};
}

// Predicts where the autoresizing mask would put the view in a superview of the given size,
// without moving it. Requires a superview.
QRectF UIView::placementIn(const QSizeF &superviewSize) const
{
    return autoresized(placement(), autoresizingMask_, superview_->bounds().size(), superviewSize);
}

// Rounds to whole pixels, so equal distances can differ by one. A thin line would vanish at some places, or lie outside
// its superview, whose size has been rounded too. One of a point would have different thicknesses at fractional scales.
static std::pair<double, double> startAndLengthInPixels(double start, double end, double superviewLength)
{
    constexpr double thinnestLine = 0.1; // smaller sizes are rounding errors
    const double scale = UIScreen::main().scale(), pixel = 1 / scale;
    const bool isFractionalPoint = std::abs(end - start - 1) < 1e-6 && scale != std::round(scale);
    // Rounds the two edges, not the length, so that neighbours with a common edge still meet. At a
    // scale of 2, 10.2 to 20.4 becomes 10 to 20.5. The QPointF merely carries both numbers.
    if (end - start < thinnestLine || (end - start > pixel && !isFractionalPoint)) {
        const QPointF edges = UIScreen::main().aligned({start, end});
        return {edges.x(), edges.y() - edges.x()};
    }
    // A line gets one pixel, or the rounded scale in pixels if it is one point thick at a
    // fractional scale. At 2, a line from 10.1 to 10.4 becomes 10 to 10.5; at 1.5, one from 10 to
    // 11 gets two pixels and starts at 10.
    const double pixels = isFractionalPoint ? std::round(scale) : 1, thickness = pixels * pixel;
    // A line at the far edge is measured back from that edge, so it stays inside the superview.
    if (std::abs(end - superviewLength) < pixel)
        return {superviewLength - thickness, thickness};
    return {std::floor((start + end) / 2 / pixel - (pixels - 1) / 2) * pixel, thickness};
}

void UIView::setPlacement(const QRectF &frame)
{
    const QSizeF around = superview_->bounds().size();
    const auto [x, width] = startAndLengthInPixels(frame.left(), frame.right(), around.width());
    const auto [y, height] = startAndLengthInPixels(frame.top(), frame.bottom(), around.height());
    const QRectF place(x, y, width, height);
    if (place == placement())
        return;
    // With a transform, the frame is only the box around the transformed view. Size and centre are
    // then set separately, and the origin of the bounds is kept so that scrolled content stays
    // where it is.
    if (transform().isIdentity()) {
        setFrame(place);
        return;
    }
    const QPointF &anchor = layer_->anchorPoint();
    setBounds({bounds().topLeft(), place.size()});
    setCenter(place.topLeft() + QPointF(anchor.x() * place.width(), anchor.y() * place.height()));
}

QSizeF UIView::sizeThatFits(const QSizeF &) const
{
    // By default a view is content with its size, so sizeToFit() changes nothing unless a subclass
    // answers differently.
    return bounds().size();
}

void UIView::sizeToFit()
{
    fit(*this, bounds().size());
}

void UIView::setSemanticContentAttribute(UISemanticContentAttribute attribute)
{
    semanticContentAttribute_ = attribute;
    readingDirectionChanged();
}

bool UIView::isRightToLeft() const
{
    using enum UISemanticContentAttribute;
    if (semanticContentAttribute_ == Unspecified)
        return UIApplication::shared().isRightToLeft();
    return semanticContentAttribute_ == ForceRightToLeft;
}

QRectF UIView::inReadingDirection(const QRectF &frame) const
{
    // Mirrors within the view's width: in a width of 100, a frame at 10 that is 20 wide moves to
    // 70.
    return isRightToLeft() ? QRectF({bounds().width() - frame.right(), frame.y()}, frame.size()) : frame;
}

// Touches

bool UIView::pointInside(const QPointF &point, const UIEvent *) const
{
    const QRectF &area = bounds();
    // The right and bottom edges don't count, unlike in QRectF::contains(), so a point on the
    // border of two adjacent views belongs to just one.
    return point.x() >= area.left() && point.x() < area.right() && point.y() >= area.top() && point.y() < area.bottom();
}

UIView *UIView::hitTest(const QPointF &point, const UIEvent *event)
{
    if (isHidden() || !userInteractionEnabled_ || alpha() < 0.01 || !pointInside(point, event))
        return nullptr;
    // Goes from the front to the back, so the topmost view wins. A subview that sticks out of this
    // view can't be hit there, because the check above has already failed.
    for (auto view = subviews_.rbegin(); view != subviews_.rend(); ++view) {
        if (UIView *found = (*view)->hitTest((*view)->convertPointFrom(point, this), event))
            return found;
    }
    return this;
}

void UIView::scrollIntoView(const QRectF &rect)
{
    // Each level converts the rectangle for the next one up; without a superview the request ends
    // with no effect.
    if (superview_)
        superview_->scrollIntoView(convertRectTo(rect, superview_));
}

void UIView::addGestureRecognizer(const std::shared_ptr<UIGestureRecognizer> &recognizer)
{
    // A recognizer belongs to one view at a time, so it is taken from the previous one first.
    if (recognizer->view_)
        recognizer->view_->removeGestureRecognizer(recognizer.get());
    recognizer->view_ = this;
    recognizers_.push_back(recognizer);
}

void UIView::removeGestureRecognizer(const UIGestureRecognizer *recognizer)
{
    const auto found = std::ranges::find(recognizers_, recognizer, &std::shared_ptr<UIGestureRecognizer>::get);
    if (found == recognizers_.end())
        return;
    // The list may hold the last reference, yet the recognizer is still needed for the two calls
    // below. It is cancelled while it still knows its view.
    const auto keptAlive = *found;
    recognizers_.erase(found);
    keptAlive->cancel();
    keptAlive->view_ = nullptr;
}

// Coordinates

QTransform UIView::toWindow() const
{
    QTransform transform;
    // Ends below the topmost view, whose own position isn't included. For a tree without a window,
    // the result is in the coordinates of its root.
    for (const UIView *view = this; view->superview_; view = view->superview_)
        transform *= view->layer_->toSuperlayer();
    return transform;
}

QPointF UIView::convertPointTo(const QPointF &point, const UIView *view) const
{
    if (view == this)
        return point;
    // The direct superview is reached in one step, without going up to the window and inverting a
    // transform.
    if (view && superview_ == view)
        return layer_->toSuperlayer().map(point);
    const QPointF inWindow = toWindow().map(point);
    return view ? view->toWindow().inverted().map(inWindow) : inWindow;
}

QPointF UIView::convertPointFrom(const QPointF &point, const UIView *view) const
{
    if (view && superview_ == view)
        return layer_->toSuperlayer().inverted().map(point);
    return view ? view->convertPointTo(point, this) : toWindow().inverted().map(point);
}

QRectF UIView::convertRectTo(const QRectF &rect, const UIView *view) const
{
    // Yields the upright box around the result, so a rotated rectangle grows: 10 × 10 turned by
    // 45° becomes about 14.1 wide.
    const QRectF inWindow = toWindow().mapRect(rect);
    return view ? view->toWindow().inverted().mapRect(inWindow) : inWindow;
}

QRectF UIView::convertRectFrom(const QRectF &rect, const UIView *view) const
{
    return view ? view->convertRectTo(rect, this) : toWindow().inverted().mapRect(rect);
}

// Snapshots

QImage UIView::picture(double scale) const
{
    const QRectF area = bounds();
    QImage image = transparentImage((area.size() * scale).toSize(), scale);
    if (image.isNull())
        return image;
    // Changes nothing but pending layout, which has to be done or the picture would show outdated
    // positions.
    const_cast<UIView *>(this)->layoutIfNeeded();
    QPainter painter(&image);
    // The layer paints itself at its place in the superlayer. The inverse undoes that place and
    // any transform, and the translation moves the origin of the bounds to the image's corner. For
    // a frame at (20, 30) with bounds starting at (0, 100), the corner goes from (20, 30) to (0,
    // 100) to (0, 0).
    painter.setTransform(layer_->toSuperlayer().inverted() * QTransform::fromTranslate(-area.x(), -area.y()));
    layer_->paint(painter, layer_->toSuperlayer().mapRect(area));
    return image;
}

std::shared_ptr<UIView> UIView::snapshotView() const
{
    auto view = std::make_shared<UIView>(frame());
    view->layer()->setContents(picture(UIScreen::main().scale()));
    // The copy is only a still image, and hitTest() passes over it this way.
    view->setUserInteractionEnabled(false);
    return view;
}

// Keyboard

UIWindow *UIView::responderWindow() const
{
    const UIView *top = window();
    return top ? top->responderWindow() : nullptr;
}

bool UIView::endEditing(bool force)
{
    UIWindow *window = responderWindow();
    UIResponder *responder = window ? window->firstResponder() : nullptr;
    const auto *view = dynamic_cast<UIView *>(responder);
    // Nothing in this view is being edited, which counts as success.
    if (!view || !view->isDescendantOf(this))
        return true;
    // Resigning can run code that destroys the window, so the flag is reset only if the window
    // still exists.
    const Weak<UIWindow> kept(window);
    window->forcesResign_ = force;
    const bool didResign = responder->resignFirstResponder();
    if (kept)
        kept->forcesResign_ = false;
    return didResign;
}

UIResponder *UIView::nextResponder() const
{
    // A controller's view hands events to the controller before they go further up.
    return viewController_ ? static_cast<UIResponder *>(viewController_) : superview_;
}
