#pragma once

#include <memory>

class UIView;

// The start screen's picture, shaded towards its bottom. It fills whatever size it is given.
std::shared_ptr<UIView> makeStartPicture();
// Decodes that picture in the background.
void preloadStartPicture(double scale);
