#pragma once

#include <functional>

// Whether the device is online. Shows a message if it isn't.
bool canDownloadGuide();

// Runs `download`, after a question if the device isn't on Wi-Fi, unless it is offline.
void downloadGuideWithConsent(const std::function<void()> &download, const std::function<void()> &declined = {});
