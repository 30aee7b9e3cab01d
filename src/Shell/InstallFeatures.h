#pragma once

#include "UI/Navigation/FeatureRegistry.h"

// Calls the install function of every feature. Generated from the list in CMakeLists.txt.
void installFeatures(FeatureRegistry &app);
