/*
 * Applies the brand style to the navigation bar once, at construction, and matches it with light
 * status bar content; without arguments, the source is the photo library and the camera the rear
 * one.
 */
#pragma once

#include "Platform/Pictures/UIImagePickerController.h"
#include "UI/Presentation/NavigationBarStyle.h"

// The system's picture picker in the brand style.
class RUIImagePickerController : public UIImagePickerController
{
public:
    explicit RUIImagePickerController(SourceType source = SourceType::PhotoLibrary,
                                      CameraDevice camera = CameraDevice::Rear)
        : UIImagePickerController(source, camera)
    {
        setResvanaStyle(*navigationBar());
    }

    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
};
