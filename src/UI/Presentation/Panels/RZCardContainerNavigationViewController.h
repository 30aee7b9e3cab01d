#pragma once

#include "Platform/Containers/UINavigationController.h"

// Lets a card hold several screens, one after the other, without a bar of their own.
class RZCardContainerNavigationViewController : public UINavigationController
{
public:
    explicit RZCardContainerNavigationViewController(const std::shared_ptr<UIViewController> &root)
        : UINavigationController(root)
    {
        setNavigationBarHidden(true);
    }
};
