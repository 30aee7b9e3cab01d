#pragma once

#include "Platform/Controls/UIImage.h"

class UIScrollView;

// Renders the whole scrollable content to one image. Not used yet.
UIImage createContentSnapshot(UIScrollView &view);
