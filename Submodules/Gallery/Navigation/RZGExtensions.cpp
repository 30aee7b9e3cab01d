/*
 * Small helpers for the navigation stack, zooming and rotation.
 */
#include "Gallery/Navigation/RZGExtensions.h"

#include "Platform/Views/UIScreen.h"

std::shared_ptr<UIViewController> rzg_peekViewControllerWithTopOffset(const UINavigationController &navigation,
                                                                      size_t offset)
{
    const auto &stack = navigation.viewControllers();
    // The check comes first because the unsigned subtraction would wrap. With 3 controllers,
    // offset 1 gives index 1.
    return offset < stack.size() ? stack[stack.size() - 1 - offset] : nullptr;
}

void rzg_zoomToPoint(UIScrollView &scrollView, const QPointF &point, bool animated)
{
    if (scrollView.maximumZoomScale() <= 0)
        return;
    // The smaller the rectangle, the larger the zoom: a width of 320 at a maximum scale of 4 gives
    // 80.
    QRectF rect(QPointF(), scrollView.bounds().size() / scrollView.maximumZoomScale());
    rect.moveCenter(point);
    scrollView.zoomToRect(rect, animated);
}

bool rzg_isRotationToInterfaceOrientationAffectsSizeClass(UIInterfaceOrientation orientation)
{
    // An unknown orientation counts as no change.
    return orientation != UIInterfaceOrientation::Unknown
        && isLandscape(orientation) != isLandscape(UIScreen::main().interfaceOrientation());
}
