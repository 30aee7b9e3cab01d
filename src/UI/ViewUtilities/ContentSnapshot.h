#pragma once

#include "Platform/Controls/UIImage.h"

class UIScrollView;

// All that can be scrolled to, in one picture.
UIImage createContentSnapshot(UIScrollView &view);
