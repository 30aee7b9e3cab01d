#pragma once

class UIView;

// A shadow of one pixel below the view.
void castCardShadow(UIView &view);
