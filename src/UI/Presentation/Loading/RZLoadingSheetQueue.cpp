/*
 * Keeps the active sheets in the order they were shown and displays the newest showable one
 * through a single view controller. Each change to the list or to a sheet's ability to be shown
 * goes through updateCurrentSheet(), which covers a window, uncovers it or does nothing. The
 * sheets are not owned, so they must leave the queue before they are destroyed. Cancelling comes
 * back from the view controller and hides the current sheet before its callback runs.
 */
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"

#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Presentation/Loading/RZLoadingSheetImpl.h"

static constexpr double fadeDuration = 0.3;

RZLoadingSheetQueue::RZLoadingSheetQueue(Weak<UIWindow> window) : window_(std::move(window)) {}

RZLoadingSheetQueue::~RZLoadingSheetQueue()
{
    // The window shares ownership of the view, so it would stay on screen without this.
    if (loadingViewController_)
        loadingViewController_->view()->removeFromSuperview();
}

void RZLoadingSheetQueue::addToQueue(RZLoadingSheetImpl &sheet)
{
    sheets_.push_back(&sheet);
    updateCurrentSheet(false);
}

void RZLoadingSheetQueue::removeFromQueue(RZLoadingSheetImpl &sheet, bool animated)
{
    std::erase(sheets_, &sheet);
    updateCurrentSheet(animated);
}

// Searches from the back: if A, B and C were shown in this order and C can't be shown yet, the
// result is B. Without a window there is no result, which lets cover() rely on one.
RZLoadingSheetImpl *RZLoadingSheetQueue::sheetToShow() const
{
    const auto canBeShown = [](const RZLoadingSheetImpl *sheet) { return sheet->canBeShown(); };
    const auto newest = std::find_if(sheets_.rbegin(), sheets_.rend(), canBeShown);
    return window_ && newest != sheets_.rend() ? *newest : nullptr;
}

void RZLoadingSheetQueue::updateCurrentSheet(bool animated)
{
    RZLoadingSheetImpl *const sheet = sheetToShow();
    // Hiding or adding a sheet that isn't on top ends here. Past this point, a null sheet means
    // that another was current before, so cover() has already created the view controller.
    if (std::exchange(currentSheet_, sheet) == sheet)
        return;
    if (sheet) {
        cover();
    } else if (animated) {
        const auto view = loadingViewController_->view();
        HastyTaps::shared().loadingSheetChanged(); // what fades out takes no touches
        UIView::animate(
            fadeDuration, [&] { view->setAlpha(0); }, guarded(this, [this](bool) {
                if (!currentSheet_) // none was shown in the meantime
                    uncover();
            }));
    } else {
        uncover();
    }
}

// On a tablet, a conversation has a window of its own. It is covered only below another screen, because its field for
// messages would lose the focus for good.
UIWindow &RZLoadingSheetQueue::windowToCover() const
{
    UIWindow *highest = window_.get();
    for (const auto &window : UIApplication::shared().windows()) {
        // Considers only windows strictly between this one and the status bar. If several qualify,
        // the last in the list is taken.
        if (window->windowLevel() <= window_->windowLevel() || window->windowLevel() >= UIWindowLevelStatusBar)
            continue;
        const auto root = window->rootViewController();
        const auto conversation = root ? root->presentedViewController() : nullptr;
        if (conversation && conversation->presentedViewController())
            highest = window.get();
    }
    return *highest;
}

void RZLoadingSheetQueue::cover()
{
    if (!loadingViewController_)
        loadingViewController_ = std::make_shared<LoadingViewController>();
    const auto view = loadingViewController_->view();
    UIWindow &window = windowToCover();
    // True when one sheet replaces another or returns during a fade-out. The view then becomes
    // opaque at once instead of fading in again.
    const bool wasInWindow = view->superview() == &window;
    view->setFrame(window.bounds());
    // Also brings the view to the front if it is already in this window.
    window.addSubview(view);
    updateLoadingViewControllerForSheet(currentSheet_);
    view->layer()->removeAnimation("opacity"); // it may be fading out
    view->setAlpha(1);
    if (wasInWindow)
        return;
    view->setAlpha(0);
    UIView::animate(fadeDuration, [&] { view->setAlpha(1); });
    // Block keyboard input to the covered views.
    firstResponder_ = window.firstResponder();
    view->becomeFirstResponder();
}

void RZLoadingSheetQueue::uncover()
{
    updateLoadingViewControllerForSheet(nullptr);
    const auto view = loadingViewController_->view();
    // Must be read before the view is removed. If the focus has moved elsewhere in the meantime,
    // it is left there.
    const bool wasFirstResponder = view->isFirstResponder();
    view->removeFromSuperview();
    if (const auto before = std::exchange(firstResponder_, nullptr); before && wasFirstResponder)
        before->becomeFirstResponder();
}

void RZLoadingSheetQueue::updateLoadingViewControllerForSheet(const RZLoadingSheetImpl *sheet)
{
    // Changes to a covered sheet are ignored; cover() reads its state when it becomes current.
    if (sheet != currentSheet_ || !loadingViewController_)
        return;
    if (!sheet)
        return loadingViewController_->setLoading(false);
    const bool canCancel = bool(sheet->cancelCallback());
    loadingViewController_->setLoading(true, sheet->message(), sheet->showUSPs(), canCancel, this);
}

void RZLoadingSheetQueue::loadingViewCloseButtonPressed()
{
    // A copy, because the callback may destroy the sheet that owns it.
    const auto cancel = currentSheet_ ? currentSheet_->cancelCallback() : nullptr;
    if (!cancel)
        return;
    // This may already make the next sheet current, so currentSheet_ must not be taken for the
    // cancelled one afterwards.
    currentSheet_->setHidden(true, true);
    cancel();
}
