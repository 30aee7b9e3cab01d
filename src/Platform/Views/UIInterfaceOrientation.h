#pragma once

// Which side of the device is up; landscapes are named after the side on which the home button is.
enum class UIInterfaceOrientation { Unknown, Portrait, PortraitUpsideDown, LandscapeRight, LandscapeLeft };

constexpr unsigned maskOf(UIInterfaceOrientation orientation)
{
    return 1u << int(orientation);
}

constexpr unsigned UIInterfaceOrientationMaskPortrait = maskOf(UIInterfaceOrientation::Portrait);
constexpr unsigned UIInterfaceOrientationMaskLandscape =
    maskOf(UIInterfaceOrientation::LandscapeRight) | maskOf(UIInterfaceOrientation::LandscapeLeft);
constexpr unsigned UIInterfaceOrientationMaskAllButUpsideDown =
    UIInterfaceOrientationMaskPortrait | UIInterfaceOrientationMaskLandscape;
constexpr unsigned UIInterfaceOrientationMaskAll =
    UIInterfaceOrientationMaskAllButUpsideDown | maskOf(UIInterfaceOrientation::PortraitUpsideDown);

// The orientations of a screen that rotates on tablets only.
unsigned portraitOnPhones();

constexpr bool isLandscape(UIInterfaceOrientation orientation)
{
    return maskOf(orientation) & UIInterfaceOrientationMaskLandscape;
}
