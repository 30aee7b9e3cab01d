#pragma once

#include "Platform/Controls/UIImage.h"

class UIScrollView;

// Renders the whole scrollable content to one image.
UIImage createContentSnapshot(UIScrollView &view);
