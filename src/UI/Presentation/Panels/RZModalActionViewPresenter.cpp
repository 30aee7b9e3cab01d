/*
 * Slides a sheet up from the bottom of a view over a dimming backdrop, and back down when it is
 * dismissed. The done button, a tap on the backdrop and a downward swipe go through
 * dismissByUser(), which records whether the user confirmed before the common dismissal runs. The
 * sheet counts as closed as soon as its dismissal starts, so it can be shown again while it is
 * still sliding out. A count of showings keeps the old animation from removing views that are in
 * use again.
 */
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/UISwipeGestureRecognizer.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/Panels/RZContainerActionView.h"

static constexpr double slideDuration = 0.25;

// The flag is read at the time of the tap, not here. While the done button is shown, a tap outside
// or a swipe gives false and so cancels; without the button the same gestures give true.
RZModalActionViewPresenter::RZModalActionViewPresenter(DismissalHandler dismissalHandler)
    : dismissalHandler_(std::move(dismissalHandler)), containerActionView_(std::make_shared<RZContainerActionView>()),
      dimView_(std::make_shared<PopoverBackdrop>(guarded(this, [this] { dismissByUser(!showDismissButton_); })))
{
    dimView_->setClosesOnEscape(true);
    dimView_->setBackgroundColor(QColor::fromRgbF(0, 0, 0, 0.7f));
    dimView_->setAccessibilityViewIsModal(true);

    containerActionView_->setAutoresizingMask(FlexibleWidth | FlexibleTopMargin);
    containerActionView_->dismissButton()->onTap(guarded(this, [this] { dismissByUser(true); }));
    const auto swipe =
        std::make_shared<UISwipeGestureRecognizer>(guarded(this, [this] { dismissByUser(!showDismissButton_); }));
    swipe->setDirection(SwipeDown);
    containerActionView_->addGestureRecognizer(swipe);
}

RZModalActionViewPresenter::~RZModalActionViewPresenter()
{
    // The flag is already false during a slide-out. The animation's completion holds the views
    // itself and removes them, so removing them here would cut the slide short.
    if (!beingPresented_)
        return; // let the running dismissal finish
    dimView_->removeFromSuperview();
    containerActionView_->removeFromSuperview();
}

const std::shared_ptr<UIView> &RZModalActionViewPresenter::actionView() const
{
    return containerActionView_->actionView();
}

void RZModalActionViewPresenter::setActionView(const std::shared_ptr<UIView> &view)
{
    containerActionView_->setActionView(view);
}

const std::shared_ptr<UILabel> &RZModalActionViewPresenter::titleLabel() const
{
    return containerActionView_->titleLabel();
}

QString RZModalActionViewPresenter::dismissButtonTitle() const
{
    return containerActionView_->dismissButton()->title();
}

void RZModalActionViewPresenter::setDismissButtonTitle(const QString &title)
{
    containerActionView_->dismissButton()->setTitle(title);
}

void RZModalActionViewPresenter::setShowDismissButton(bool shows)
{
    if (shows == showDismissButton_)
        return;
    showDismissButton_ = shows;
    containerActionView_->dismissButton()->setHidden(!shows);
    containerActionView_->setNeedsLayout();
}

void RZModalActionViewPresenter::setTitle(const QString &title, bool animated)
{
    UILabel &label = *titleLabel();
    label.setText(title);
    containerActionView_->setAccessibilityLabel(title);
    containerActionView_->setNeedsLayout();
    if (!animated)
        return;
    // The label must be laid out for the new text before its center is read as the target. A label
    // 200 wide then starts with its center at x = -200, so it spans -300 to -100 and is wholly
    // outside the left edge.
    containerActionView_->layoutIfNeeded();
    const QPointF place = label.center();
    label.setCenter({-label.bounds().width(), place.y()});
    UIView::animate({.duration = 0.5, .springDamping = 0.8, .springVelocity = 0.3}, [&] { label.setCenter(place); });
}

void RZModalActionViewPresenter::showModalToView(UIView &view)
{
    if (beingPresented_)
        return;
    beingPresented_ = true;
    dismissedByButton_ = false;
    // Each slide-out remembers this number. If it started at 1 and the sheet is shown again, the
    // count is 2 when the slide-out ends, and the views stay.
    ++showings_;
    setReachable(true);

    const QRectF bounds = view.bounds();
    dimView_->setFrame(bounds);
    dimView_->setAlpha(0);
    view.addSubview(dimView_);

    const double height = containerActionView_->intrinsicContentSize().height();
    // The sheet starts directly below the visible area. With bounds 800 high and a sheet of 300,
    // its top goes from 800 to 500 once moveBottom() has aligned the lower edges.
    QRectF place(bounds.left(), bounds.bottom(), bounds.width(), height);
    containerActionView_->setFrame(place);
    view.addSubview(containerActionView_);
    containerActionView_->layoutIfNeeded();
    place.moveBottom(bounds.bottom());
    UIView::animate(slideDuration, [&] {
        containerActionView_->setFrame(place);
        dimView_->setAlpha(1);
    });
}

// While the sheet slides out, the screen behind it has the focus again.
void RZModalActionViewPresenter::setReachable(bool isReachable)
{
    dimView_->setAccessibilityElementsHidden(!isReachable);
    containerActionView_->setAccessibilityElementsHidden(!isReachable);
}

void RZModalActionViewPresenter::dismissByUser(bool isConfirmed)
{
    if (!beingPresented_)
        return;
    // Stored before dismissing because the handler may read it. A direct call to
    // dismissActionViewAnimated() leaves it false, as showModalToView() set it.
    dismissedByButton_ = isConfirmed;
    dismissActionViewAnimated(true);
}

void RZModalActionViewPresenter::dismissActionViewAnimated(bool animated)
{
    if (!beingPresented_)
        return;
    // The handler may release the last outside reference to the presenter, so this one holds it
    // until the method returns.
    const auto keptAlive = weak_from_this().lock();
    beingPresented_ = false;
    setReachable(false);
    // Holds the views by shared pointers instead of through the presenter, so they can still be
    // removed if the presenter is gone when the animation ends.
    const auto remove = [sheet = containerActionView_, dim = dimView_] {
        dim->removeFromSuperview();
        sheet->removeFromSuperview();
    };
    if (animated) {
        QRectF place = containerActionView_->frame();
        place.moveTop(dimView_->frame().bottom());
        // What is closing takes no touches, so the second click of a double click would reach the screen behind.
        UIApplication::shared().beginIgnoringInteractionEvents();
        UIView::animate(
            slideDuration,
            [&] {
                dimView_->setAlpha(0);
                containerActionView_->setFrame(place);
            },
            [remove, self = Weak<RZModalActionViewPresenter>(this), showing = showings_](bool) {
                UIApplication::shared().endIgnoringInteractionEvents();
                // Keep the views if the sheet was shown again in the meantime.
                if (!self || self->showings_ == showing)
                    remove();
            });
    } else {
        remove();
    }
    // Runs after remove() in the unanimated case, so that a handler that shows the sheet again
    // doesn't lose its views.
    if (dismissalHandler_)
        dismissalHandler_(*this);
}
