#pragma once

#include "Platform/Views/UIViewController.h"

// Everything screens are made of, at work in its states.
std::shared_ptr<UIViewController> componentCatalogue();
// Its first screen, for a navigation controller that is there already.
std::shared_ptr<UIViewController> componentList();
