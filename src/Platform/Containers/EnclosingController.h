/*
 * Climbs the parent chain from the controller's parent, so the controller itself is never
 * returned; null means no ancestor matches.
 */
#pragma once

#include "Platform/Views/UIViewController.h"

// The nearest ancestor controller of the given type.
template <class Container>
Container *enclosingController(const UIViewController &controller)
{
    for (UIViewController *around = controller.parentViewController(); around;
         around = around->parentViewController()) {
        if (auto *container = dynamic_cast<Container *>(around))
            return container;
    }
    return nullptr;
}
