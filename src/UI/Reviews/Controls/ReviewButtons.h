#pragma once

#include "Platform/Controls/UIButton.h"

// The buttons of the photo screens.
std::shared_ptr<UIButton> cameraButton();
std::shared_ptr<UIButton> photoLibraryButton();
std::shared_ptr<UIButton> addPhotosButton();
