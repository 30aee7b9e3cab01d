#pragma once

#include "Platform/Views/UIViewController.h"

// Everything screens are made of, at work in its states.
std::shared_ptr<UIViewController> componentCatalogue();
