#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Scrolling/UIScrollView.h"

// The controller `offset` places below the top of the stack, or null.
std::shared_ptr<UIViewController> rzg_peekViewControllerWithTopOffset(const UINavigationController &navigation,
                                                                      size_t offset);
// Zooms to the maximum scale, centred on a point of the zooming view.
void rzg_zoomToPoint(UIScrollView &scrollView, const QPointF &point, bool animated);
// Whether the rotation goes from portrait to landscape or back.
bool rzg_isRotationToInterfaceOrientationAffectsSizeClass(UIInterfaceOrientation orientation);
