/*
 * Lends this view the pan recognizer of the current list, and lets the list decide whether that
 * pan may begin.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/ListDraggingView.h"

void ListDraggingView::setList(UIScrollView &list)
{
    // The reference is weak, so a list that is gone is skipped.
    if (list_)
        removeGestureRecognizer(list_->panGestureRecognizer().get());
    list_ = &list;
    addGestureRecognizer(list.panGestureRecognizer());
}

bool ListDraggingView::gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer)
{
    const bool isForList = list_ && &recognizer == list_->panGestureRecognizer().get();
    return isForList ? list_->gestureRecognizerShouldBegin(recognizer)
                     : UIView::gestureRecognizerShouldBegin(recognizer);
}
