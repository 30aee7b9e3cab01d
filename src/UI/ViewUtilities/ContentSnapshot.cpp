/*
 * Enlarges the scroll view to its whole content, draws it, then puts frame and offset back, all
 * without animation.
 */
#include "UI/ViewUtilities/ContentSnapshot.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIScreen.h"

UIImage createContentSnapshot(UIScrollView &view)
{
    const QPointF offset = view.contentOffset();
    const QRectF frame = view.frame();
    UIImage snapshot;
    UIView::performWithoutAnimation([&] {
        const UIEdgeInsets &insets = view.contentInset();
        const QSizeF content = view.contentSize();
        view.setFrame(
            {0, 0, content.width() + insets.left + insets.right, content.height() + insets.top + insets.bottom});
        // The content starts inside the insets: with a top inset of 10, offset -10 shows the inset
        // and then the content's first line.
        view.setContentOffset({-insets.left, -insets.top}, false);
        view.layoutIfNeeded();
        snapshot = view.picture(UIScreen::main().scale());
        view.setFrame(frame);
        view.setContentOffset(offset, false);
    });
    return snapshot;
}
