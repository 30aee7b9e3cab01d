#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/FeatureRegistry.h"

// A browser of all UI components in their states.
std::shared_ptr<UIViewController> componentCatalogue(const std::vector<CataloguePage> &pages);
// The catalogue's root screen, for an existing navigation controller.
std::shared_ptr<UIViewController> componentList(const std::vector<CataloguePage> &pages);
