#pragma once

#include "Platform/Controls/UIButton.h"

// A square white button on a map. The name is for assistive technology.
std::shared_ptr<UIButton> makeMapButton(const QString &name);
