#pragma once

#include "Platform/Controls/UIImage.h"

// The icons of the review and photo screens.
UIImage photoLibraryImage();
UIImage largeCameraImage();
UIImage smallCameraImage();
UIImage upChevronImage();
UIImage downChevronImage();
UIImage dismissKeyboardImage();
UIImage disclosureIndicatorImage();
