#pragma once

#include "Platform/Views/UIViewController.h"

// Its view replaces the keyboard while it is the first responder's input view controller.
class UIInputViewController : public UIViewController
{
};
