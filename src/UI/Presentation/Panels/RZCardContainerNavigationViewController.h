#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"

// A navigation controller without a bar, for use inside a card.
class RZCardContainerNavigationViewController : public UINavigationController
{
public:
    explicit RZCardContainerNavigationViewController(const std::shared_ptr<UIViewController> &root)
        : UINavigationController(root)
    {
        setNavigationBarHidden(true);
    }
};
