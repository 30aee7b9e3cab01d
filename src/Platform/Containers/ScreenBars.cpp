/*
 * Moves a bar sideways with a screen transition, and pads a scroll view by the space that the bars
 * cover. The padding can be applied repeatedly, since the amount already added is remembered with
 * the scroll view.
 */
#include "Platform/Containers/ScreenBars.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIViewController.h"

void slideBar(UIView &bar, bool isAppearing, bool isPush)
{
    const double width = bar.bounds().width();
    // On a left-to-right push, an appearing bar starts one width to the right and a leaving one
    // ends one width to the left. A pop or a right-to-left layout swaps the sides.
    const QTransform outside = QTransform::fromTranslate(isPush == bar.isRightToLeft() ? -width : width, 0);
    if (isAppearing) {
        UIView::performWithoutAnimation([&] {
            bar.setHidden(false);
            bar.setTransform(outside);
        });
        bar.setTransform({});
    } else {
        bar.setTransform(outside.inverted());
    }
}

void adjustScrollViewInsets(UIViewController &controller)
{
    if (!controller.automaticallyAdjustsScrollViewInsets())
        return;
    const auto &view = controller.view();
    auto *scrollView = dynamic_cast<UIScrollView *>(view.get());
    if (!scrollView && !view->subviews().empty())
        scrollView = dynamic_cast<UIScrollView *>(view->subviews().front().get());
    if (!scrollView)
        return;
    // Preserves insets that the application has added itself.
    struct Adjustment
    {
        double top = 0, bottom = 0;
    };
    auto &done = scrollView->attached<Adjustment>();
    const UIEdgeInsets bars = controller.barInsets();
    if (done.top == bars.top && done.bottom == bars.bottom)
        return;
    UIEdgeInsets insets = scrollView->contentInset();
    const QPointF offset = scrollView->contentOffset();
    // Must be read before the insets change, so that content resting at the top stays there.
    const bool isAtTop = offset.y() <= -insets.top;
    // Adds just the difference: with 10 of the application's own and bars growing from 44 to 64,
    // the inset goes from 54 to 74.
    insets.top += bars.top - done.top;
    insets.bottom += bars.bottom - done.bottom;
    done = {bars.top, bars.bottom};
    scrollView->setContentInset(insets);
    if (isAtTop)
        scrollView->setContentOffset({offset.x(), -insets.top});
}
