#pragma once

#include "Platform/Views/UIViewController.h"

// A browser of all UI components in their states.
std::shared_ptr<UIViewController> componentCatalogue();
// The catalogue's root screen, for an existing navigation controller.
std::shared_ptr<UIViewController> componentList();
