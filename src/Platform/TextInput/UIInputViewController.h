#pragma once

#include "Platform/Views/UIViewController.h"

// Its view stands in the keyboard's place while a responder names it as its input view controller.
class UIInputViewController : public UIViewController
{
};
